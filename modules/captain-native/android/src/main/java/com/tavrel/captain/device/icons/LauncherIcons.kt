package com.tavrel.captain.device.icons

internal const val DEFAULT_ICON = "default"

/** The entries that the launcher could show for the application, one for each icon. */
internal interface LauncherEntries {
  fun isOn(icon: String): Boolean
  fun switch(icon: String, on: Boolean)
}

internal class LauncherIcons(private val entries: LauncherEntries) {
  /** Empty after a switch that the system cut short: then no icon is the right one, and the wanted one is applied. */
  fun current(names: List<String>): String =
    (names + DEFAULT_ICON).filter(entries::isOn).singleOrNull().orEmpty()

  /** The wanted entry comes first: the application must never be missing from the launcher. */
  fun apply(wanted: String, names: List<String>) {
    val icons = names + DEFAULT_ICON
    require(wanted in icons) { "There is no launcher icon \"$wanted\"." }
    entries.switch(wanted, on = true)
    for (icon in icons) if (icon != wanted && entries.isOn(icon)) entries.switch(icon, on = false)
  }
}
