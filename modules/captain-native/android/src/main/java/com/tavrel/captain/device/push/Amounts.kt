package com.tavrel.captain.device.push

// Spaces, drawn-out letters and the marks that keep a number in its place.
private const val GAP = "[\\p{Z}\\p{Cf}ـ]{0,4}"
private const val NUMBER = "\\p{Nd}+(?:[.,٫٬]\\p{Nd}+)*"

// "Thousand", "million" and "billion", one or several, with their endings.
private const val SCALE = "(?:[أا]لف|[آا]لاف|مليون|ملايين|مليار|مليارات)[\\u064b-\\u0652ا]{0,2}(?![ء-ي])"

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
  listOf(
    "(?:$NUMBER[-–])?$NUMBER$GAP$SCALE(?:$GAP$CURRENCY)?",
    "$NUMBER$GAP$CURRENCY",
    "$CURRENCY$GAP$NUMBER",
    THOUSANDS,
    "$NOT_AFTER_REFERENCE$LARGE_OR_BROKEN$NOT_BEFORE_REFERENCE",
  ).joinToString("|"),
)

internal fun withoutAmounts(text: String): String = amounts.replace(text, "••••")
