import { createElement, StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { configureProgram } from '#/app/app_base/program.ts'
import { Application } from '#/app/app_base/view/application.tsx'

configureProgram()
createRoot(document.getElementById('app')!).render(
  createElement(StrictMode, null, createElement(Application)),
)
