/*
 * Draws four absolutely placed squares, each with borders on its two outer sides only, so that
 * they look like brackets around the parent's area.
 */
import { View, type ViewStyle } from 'react-native';

const LENGTH = 26;
const STROKE = 3;
const ROUND = 12;

/**
 * Each entry is also serialized as its React key, so no two may be equal.
 */
const corners: ViewStyle[] = [
  { top: 0, left: 0, borderTopWidth: STROKE, borderLeftWidth: STROKE, borderTopLeftRadius: ROUND },
  { top: 0, right: 0, borderTopWidth: STROKE, borderRightWidth: STROKE, borderTopRightRadius: ROUND },
  { bottom: 0, left: 0, borderBottomWidth: STROKE, borderLeftWidth: STROKE, borderBottomLeftRadius: ROUND },
  {
    bottom: 0,
    right: 0,
    borderBottomWidth: STROKE,
    borderRightWidth: STROKE,
    borderBottomRightRadius: ROUND,
  },
];

/** Marks the four corners of what it lies in. */
export const Corners = ({ color }: { color: string }) => (
  <>
    {corners.map((place) => (
      <View
        key={JSON.stringify(place)}
        style={[{ position: 'absolute', width: LENGTH, height: LENGTH, borderColor: color }, place]}
      />
    ))}
  </>
);
