/*
 * Shows a picture in a square canvas, lets the user move and zoom it, and makes a JPEG file of
 * what the canvas shows. The state is the zoom and the top left corner of the chosen square, in
 * pixels of the picture. Every gesture changes these and ends in draw, which also keeps the square
 * inside the picture.
 */
import { element, openLayer } from '#/platform/browser/system_sheet.ts'
import type { CropTexts } from '#/platform/image_picker.ts'

const largestSide = 1024
const maxZoom = 5

/**
 * Lets the user choose a square of a picture. They drag the picture, and zoom with two fingers, the wheel or a slider.
 */
export async function crop(image: File, texts: CropTexts): Promise<File | undefined> {
  const picture = await createImageBitmap(image)
  const canvas = element('canvas', { className: 'crop' })
  const context = canvas.getContext('2d')!
  const shortSide = Math.min(picture.width, picture.height)
  // Never enlarges: a picture of 300 by 100 gives a side of 100, and one of 4000 by 3000 gives
  // 1024.
  canvas.width = canvas.height = Math.min(shortSide, largestSide)

  // The chosen part, in pixels of the picture.
  let zoom = 1
  let left = (picture.width - shortSide) / 2
  let top = (picture.height - shortSide) / 2

  function draw() {
    const side = shortSide / zoom
    // The zoom is at least 1, so the side never exceeds the picture and the upper limit can't be
    // negative. The limited value is stored, so dragging past an edge doesn't add up.
    left = Math.min(Math.max(left, 0), picture.width - side)
    top = Math.min(Math.max(top, 0), picture.height - side)
    // JPEG has no transparency. Without this, transparent parts would become black.
    context.fillStyle = 'white'
    context.fillRect(0, 0, canvas.width, canvas.height)
    context.drawImage(picture, left, top, side, side, 0, 0, canvas.width, canvas.height)
  }

  const slider = element('input', { type: 'range', min: '1', max: String(maxZoom), step: '0.01', value: '1' })
  function setZoom(next: number) {
    const former = shortSide / zoom
    zoom = Math.min(Math.max(next, 1), maxZoom)
    const side = shortSide / zoom
    // Keeps the centre in place. With a short side of 3000, going from zoom 1 to 2 shrinks the
    // square to 1500 and moves its corner by 750 each way.
    left += (former - side) / 2
    top += (former - side) / 2
    slider.value = String(zoom)
    draw()
  }
  slider.oninput = () => setZoom(Number(slider.value))
  canvas.onwheel = (event) => {
    event.preventDefault()
    // The power makes zooming proportional: a delta of 100 multiplies the zoom by about 0.82, and
    // -100 by about 1.22.
    setZoom(zoom * 0.998 ** event.deltaY)
  }

  const fingers = new Map<number, PointerEvent>()
  const distance = () => {
    const [a, b] = [...fingers.values()]
    return a && b ? Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY) : 0
  }
  canvas.onpointerdown = (event) => {
    // Keeps the events of this finger coming when it leaves the canvas.
    canvas.setPointerCapture(event.pointerId)
    fingers.set(event.pointerId, event)
  }
  canvas.onpointermove = (event) => {
    const last = fingers.get(event.pointerId)
    if (!last) return
    // Must be measured before the finger's new position replaces the old one, as the zoom follows
    // from the ratio of the two distances.
    const formerDistance = distance()
    fingers.set(event.pointerId, event)
    // Converts screen distance to picture pixels. With a short side of 3000, zoom 2 and a canvas
    // 300 wide, one step is 5 pixels. Two fingers count half each, so moving both together doesn't
    // double the drag.
    const pixels = shortSide / zoom / canvas.clientWidth / fingers.size
    left -= (event.clientX - last.clientX) * pixels
    top -= (event.clientY - last.clientY) * pixels
    if (formerDistance > 0) setZoom((zoom * distance()) / formerDistance)
    else draw()
  }
  canvas.onpointerup = canvas.onpointercancel = ({ pointerId }) => fingers.delete(pointerId)

  draw()
  const isDone = await openLayer<boolean>(texts.done, (close) => [
    element(
      'div',
      { className: 'cropper' },
      canvas,
      slider,
      element(
        'div',
        { className: 'row' },
        element('button', { className: 'button', textContent: texts.cancel, onclick: () => close() }),
        element('button', { className: 'button main', textContent: texts.done, onclick: () => close(true) }),
      ),
    ),
  ]).closed
  picture.close()
  if (!isDone) return undefined
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.9))
  // Replaces the last extension or adds one: "me.png" and "me" both become "me.jpg".
  return blob ? new File([blob], image.name.replace(/(\.\w+)?$/, '.jpg'), { type: blob.type }) : undefined
}
