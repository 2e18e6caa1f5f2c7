package com.tavrel.captain.device.push

private const val SPACE = "[ \\u00a0\\u202f]?"
private const val NUMBER = "\\p{Nd}+(?:[.,٫٬]\\p{Nd}+)*"

// A sign, a code of three letters, an abbreviation such as "ل.س", or a word.
private const val CURRENCY =
  "(?:\\p{Sc}|[A-Z]{3}(?![A-Za-z])|[ء-ي]\\.[ء-ي](?![ء-ي])|(?:ليرة|ليرات|دولار|يورو|ريال|درهم|دينار|جنيه)(?![ء-ي]))"

// References and dates carry no separators of thousands.
private const val THOUSANDS =
  "(?<!\\p{Nd}|\\p{Nd}[.,٫٬])\\p{Nd}{1,3}(?:[,٬]\\p{Nd}{3})+(?:[.٫]\\p{Nd}+)?(?![.,٫٬]?\\p{Nd})"

// "and", "for", "with", also drawn out before a number: "و800", "بـ150000".
private const val AFTER_PREFIX = "(?<=(?:^|\\P{L})[وفبلك]{1,2}ـ?)"

// Neither "#1250", "PT-1250", "10:30" and "2026-01-15" nor "طلب 1250" are amounts.
private const val NOT_AFTER_REFERENCE =
  "(?:(?<![#\\p{L}\\p{Nd}.,٫٬])|$AFTER_PREFIX)(?<![\\p{L}\\p{Nd}][-/]|\\p{Nd}:)(?<!(?:رقم|طلب)(?: |: ?))"
private const val NOT_BEFORE_REFERENCE = "(?![\\p{L}\\p{Nd}]|[-/:.,٫٬][\\p{L}\\p{Nd}])"

// Small whole numbers without a currency count things; anything else may be money.
private const val LARGE_OR_BROKEN = "(?:\\p{Nd}{3,}|\\p{Nd}+(?:[.,٫٬]\\p{Nd}+)+)"

private val amounts = Regex(
  "$NUMBER$SPACE$CURRENCY|$CURRENCY$SPACE$NUMBER|$THOUSANDS|$NOT_AFTER_REFERENCE$LARGE_OR_BROKEN$NOT_BEFORE_REFERENCE",
)

internal fun withoutAmounts(text: String): String = amounts.replace(text, "••••")
