import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/controls/button';
import { AlertLine } from '@/ui/text/alert-line';

interface PagerRowProps {
  /** Whether more rows can be had. */
  hasMore: boolean;
  isLoading: boolean;
  /** Why the last rows did not come; '' when they did. */
  error?: string;
  onMore: () => void;
  /** What is asked again after a failure, where that is something else than more rows. */
  onRetry?: () => void;
  label?: string;
  /** How many rows are not shown yet, where that is known. */
  left?: number | null;
  /** Stands in the place of the rows that are coming; without one the button says it. */
  placeholder?: ReactNode;
  testID?: string;
}

/** The end of a list that has not been read to its end. */
export function PagerRow({
  hasMore,
  isLoading,
  error = '',
  onMore,
  onRetry = onMore,
  label = 'عرض المزيد',
  left,
  placeholder,
  testID,
}: PagerRowProps) {
  if (isLoading) return placeholder ?? <Button outline disabled testID={testID} label="جارٍ التحميل…" />;
  if (error !== '')
    return (
      <View style={{ gap: 10 }}>
        <AlertLine text={error} />
        <Button outline testID={testID} icon="refresh" label="إعادة المحاولة" onPress={onRetry} />
      </View>
    );
  if (!hasMore) return null;
  return <Button outline testID={testID} label={left ? `${label} (${left})` : label} onPress={onMore} />;
}
