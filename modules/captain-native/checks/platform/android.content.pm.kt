package android.content.pm

import android.content.ComponentName

class PackageInfo {
  val packageName: String = TODO()
  val versionName: String? = TODO()
  val versionCode: Int = TODO()
  val longVersionCode: Long = TODO()
}

abstract class PackageManager {
  abstract fun getPackageArchiveInfo(archiveFilePath: String, flags: Int): PackageInfo?
  abstract fun getComponentEnabledSetting(componentName: ComponentName): Int
  abstract fun setComponentEnabledSetting(componentName: ComponentName, newState: Int, flags: Int)

  companion object {
    const val COMPONENT_ENABLED_STATE_DEFAULT = 0
    const val COMPONENT_ENABLED_STATE_ENABLED = 1
    const val COMPONENT_ENABLED_STATE_DISABLED = 2
    const val DONT_KILL_APP = 1
  }
}
