package com.tavrel.captain.device

import android.content.Intent
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Tells a start that somebody asked for from one in which Android repeats the first, hours later. */
class LaunchModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("CaptainLaunch")

    Function("isRepeated") {
      val flags = appContext.currentActivity?.intent?.flags ?: 0
      flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    }
  }
}
