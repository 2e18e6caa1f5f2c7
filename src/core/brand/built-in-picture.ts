import type { ImageSourcePropType } from 'react-native';

export const builtInPicture: ImageSourcePropType = require('../../../assets/icon.png');
