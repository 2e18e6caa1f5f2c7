package com.tavrel.captain.device

import android.content.Context
import android.net.ConnectivityManager
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Whether data costs the captain money, which the network package does not tell. */
class NetworkModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("CaptainNetwork")

    Function("isMetered") {
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      (context.getSystemService(Context.CONNECTIVITY_SERVICE) as ConnectivityManager).isActiveNetworkMetered
    }
  }
}
