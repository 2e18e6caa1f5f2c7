/*
 * Gathers the version, build, environment and device details that go into diagnostic records, from
 * the manifest and the native module, with fallbacks where a value is missing or has the wrong
 * type.
 */
import { isRecord } from '@/domain/received-values';
import { application } from '@/platform/application';
import { nativeDiagnostics } from '@/platform/native-diagnostics';
import { phone } from '@/platform/phone';
import type { DiagnosticAppInfo } from './create-reporter';

/**
 * A missing native module and one that throws both end as null, so the caller needs a single
 * fallback for the two cases.
 */
function readDevice() {
  try {
    return nativeDiagnostics?.deviceInfo() ?? null;
  } catch {
    return null;
  }
}

/** The application's part of every record. It reads the manifest itself: this comes before the configuration. */
export function readAppInfo(): DiagnosticAppInfo {
  const { version, versionCode, extra } = application.manifest;
  // Anything but a record counts as empty settings, which makes the environment production.
  const delivery = isRecord(extra.delivery) ? extra.delivery : {};
  const commit = typeof extra.sourceCommit === 'string' ? extra.sourceCommit : null;
  const { os, model } = readDevice() ?? { os: `android-${phone.apiLevel}`, model: 'unknown' };
  return {
    app: 'captain',
    platform: 'android',
    version: version ?? '0.0.0',
    build: versionCode ?? 0,
    environment: delivery.preview === true ? 'preview' : 'production',
    commit: delivery.quickPreview === true ? null : commit,
    os,
    device: model,
  };
}
