package com.tavrel.captain.device

/** Written by the build from the module's resources. */
object R {
  object drawable {
    const val captain_notice = 0
  }
}
