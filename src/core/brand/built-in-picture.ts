/*
 * Bundles the emblem that stands in when no brand logo can be shown.
 */
import type { ImageSourcePropType } from 'react-native';

export const builtInPicture: ImageSourcePropType = require('../../../assets/emblem.png');
