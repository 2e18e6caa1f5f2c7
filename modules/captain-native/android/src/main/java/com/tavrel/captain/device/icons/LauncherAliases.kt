package com.tavrel.captain.device.icons

import android.content.ComponentName
import android.content.Context
import android.content.pm.PackageManager

/** The manifest names one alias of the main screen for each icon and turns on that of the default one. */
internal class LauncherAliases(private val context: Context) : LauncherEntries {
  private val packages = context.packageManager

  override fun isOn(icon: String): Boolean = when (setting(icon)) {
    PackageManager.COMPONENT_ENABLED_STATE_ENABLED -> true
    PackageManager.COMPONENT_ENABLED_STATE_DEFAULT -> icon == DEFAULT_ICON
    else -> false
  }

  override fun switch(icon: String, on: Boolean) {
    val setting =
      if (on) PackageManager.COMPONENT_ENABLED_STATE_ENABLED else PackageManager.COMPONENT_ENABLED_STATE_DISABLED
    packages.setComponentEnabledSetting(alias(icon), setting, PackageManager.DONT_KILL_APP)
  }

  // The script may know icons that this build does not have yet.
  private fun setting(icon: String) =
    runCatching { packages.getComponentEnabledSetting(alias(icon)) }
      .getOrDefault(PackageManager.COMPONENT_ENABLED_STATE_DISABLED)

  private fun alias(icon: String) = ComponentName(context.packageName, "${context.packageName}.icon_$icon")
}
