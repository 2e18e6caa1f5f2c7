/*
 * Draws a still picture where a phone would show its camera, and makes photos by encoding that
 * picture as JPEG. The scene and the permission live outside the component, so a change made
 * elsewhere redraws whatever uses them. Codes come through a signal that a mounted camera listens
 * to.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useSyncExternalStore } from 'react';
import { Image, View } from 'react-native';
import type {
  CameraPermission,
  Camera as NativeCamera,
  useCameraPermission as nativePermission,
} from './camera';
import { failing, failWhenTold } from './requests.web';
import { createSetting } from './setting.web';
import { createSignal } from './signal';

export const cameraPermission = createSetting<CameraPermission>('camera-permission', 'denied');
/** The address of the picture that stands before the camera. */
export const cameraScene = createSetting<string>('camera-scene', '');
const codes = createSignal<string>();

export const scanCode = codes.send;

const drawing =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 12" width="900" height="1200"><path fill="#40454a" d="M0 0h9v12H0z"/><path fill="#f7f4ea" d="M1 1h7v10H1z"/></svg>';
/** A sheet of paper, for when nothing else stands before the camera. */
const paper = `data:image/svg+xml,${encodeURIComponent(drawing)}`;

async function takePhoto(): Promise<string> {
  failWhenTold('camera');
  const picture = document.createElement('img');
  await new Promise((resolve, reject) => {
    // Both handlers stand before `src` is set, so neither event can be missed. A picture that
    // cannot be loaded rejects, and the photo fails with it.
    picture.onload = resolve;
    picture.onerror = reject;
    picture.src = cameraScene.get() || paper;
  });
  const canvas = document.createElement('canvas');
  // The picture's own size counts, not its size on the screen: the sheet of paper gives a photo of
  // 900 by 1200.
  canvas.width = picture.naturalWidth;
  canvas.height = picture.naturalHeight;
  canvas.getContext('2d')?.drawImage(picture, 0, 0);
  // At once: a busy browser puts off `decode`, `toBlob` and `convertToBlob` without end.
  const photo = await fetch(canvas.toDataURL('image/jpeg', 0.7));
  return URL.createObjectURL(await photo.blob());
}

export const Camera: typeof NativeCamera = ({ ref, style, onReady, onError, onCode }) => {
  const scene = useSyncExternalStore(cameraScene.onChange, cameraScene.get);
  // Effect events see the latest props, so the effects below can run once per mount: new callbacks
  // neither report the start again nor subscribe again.
  const start = useEffectEvent(() => (failing.has('camera') ? onError?.() : onReady?.()));
  const read = useEffectEvent((code: string) => onCode?.(code));

  useImperativeHandle(ref, () => ({ takePhoto }));
  useEffect(() => start(), []);
  useEffect(() => codes.listen((code) => read(code)), []);

  return (
    <View style={style}>
      <Image source={{ uri: scene || paper }} style={{ flex: 1 }} resizeMode="cover" />
    </View>
  );
};

export const useCameraPermission: typeof nativePermission = () => ({
  status: useSyncExternalStore(cameraPermission.onChange, cameraPermission.get),
  async request() {
    // Asking changes only 'denied'; a 'blocked' permission stays blocked, as on a phone.
    if (cameraPermission.get() === 'denied') cameraPermission.set('granted');
  },
});
