import { createElement, StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { configureProgram } from '#/app/app_base/program.ts'
import { Application } from '#/app/app_base/view/application.tsx'
import { AppearanceService } from '#/app/app_services/service/appearance_service.ts'
import { AppService } from '#/core/service/app_service.ts'
import { LocalStorage } from '#/core/storage/local_storage.ts'

const storage = await LocalStorage.init()
const appService = await AppService.create()
const appearanceService = new AppearanceService(storage, appService)
appearanceService.localeListResolutionCallback(navigator.languages)
configureProgram(storage, appService, appearanceService)
createRoot(document.getElementById('app')!).render(
  createElement(StrictMode, null, createElement(Application)),
)
