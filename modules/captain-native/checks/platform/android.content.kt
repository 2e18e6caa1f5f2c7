package android.content

import android.content.pm.PackageManager
import java.io.File

open class Context {
  val packageName: String = TODO()
  val packageManager: PackageManager = TODO()
  val noBackupFilesDir: File = TODO()
  fun getSystemService(name: String): Any? = TODO()

  companion object {
    const val CONNECTIVITY_SERVICE = "connectivity"
  }
}

class ComponentName(packageName: String, className: String)

class Intent(action: String) {
  val flags: Int = TODO()
  fun setClassName(context: Context, className: String): Intent = TODO()
  fun addFlags(flags: Int): Intent = TODO()
  fun putExtra(name: String, value: String?): Intent = TODO()

  companion object {
    const val ACTION_MAIN = "android.intent.action.MAIN"
    const val FLAG_ACTIVITY_NEW_TASK = 0x10000000
    const val FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY = 0x00100000
  }
}
