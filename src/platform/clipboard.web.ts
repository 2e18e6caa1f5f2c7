/*
 * Notes the text before handing it to the browser, so `requests.copied` also holds texts that the
 * browser then refused.
 */
import { setStringAsync } from 'expo-clipboard';
import type { copyText as native } from './clipboard';
import { failing, requests } from './requests.web';

export const copyText: typeof native = async (text) => {
  if (failing.has('clipboard')) return false;
  requests.copied.push(text);
  return setStringAsync(text).catch(() => false);
};
