package com.tavrel.captain.device.packages

import android.content.pm.PackageManager
import android.net.Uri
import android.os.Build

internal data class PackageIdentity(val name: String, val versionCode: Long, val versionName: String?)

/** Reads what the package file says of itself; null when it is no package. */
internal fun identityOf(file: String, packages: PackageManager): PackageIdentity? {
  val path = Uri.parse(file).path ?: return null
  val info = packages.getPackageArchiveInfo(path, 0) ?: return null
  @Suppress("DEPRECATION")
  val code = if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.P) info.longVersionCode else info.versionCode.toLong()
  return PackageIdentity(info.packageName, code, info.versionName)
}
