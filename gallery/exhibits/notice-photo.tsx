/*
 * Shows a notice photo while uploading, after a failed upload, and once stored. A small inline
 * drawing stands for the photo, so the exhibit needs no network or asset.
 */
import { Animated } from 'react-native';
import { NoticePreview } from '@/shipping/photo/notice-preview';
import { StoredNotice } from '@/shipping/photo/stored-notice';
import type { Exhibit } from '../exhibit';

const ignore = () => undefined;
const drawing =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 12" width="900" height="1200"><path fill="#40454a" d="M0 0h9v12H0z"/><path fill="#f7f4ea" d="M1 1h7v10H1z"/></svg>';
/**
 * Encoding is required: the raw # of the fill colours would start a URL fragment and cut the
 * drawing short.
 */
const uri = `data:image/svg+xml,${encodeURIComponent(drawing)}`;
/**
 * Spread before the specific props, so a phase can override elapsed or failure. Both previews
 * share the one animated shift value.
 */
const rest = { uri, failure: '', elapsed: 0, shift: new Animated.Value(0), readonly: false };

export const exhibits: Exhibit[] = [
  {
    name: 'notice-photo',
    draw: () => (
      <>
        <NoticePreview {...rest} phase="uploading" elapsed={9_000} onUse={ignore} onRetake={ignore} />
        <NoticePreview
          {...rest}
          phase="failed"
          failure="الاتصال بطيء ولم يكتمل الرفع. أعد المحاولة بالصورة نفسها، لن تتكرر."
          onUse={ignore}
          onRetake={ignore}
        />
        <StoredNotice uri={uri} readonly={false} onRetake={ignore} />
      </>
    ),
  },
];
