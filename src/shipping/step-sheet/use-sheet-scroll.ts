import { useEffect, useLayoutEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';
import type { StepIssue } from '@/domain/shipping/step-form';

interface Shown {
  /** New content is read from its top. */
  content: string;
  /** What is wrong must be seen. */
  issue: StepIssue | null;
  isCameraOpen: boolean;
}

/** These fields stand at the end of their forms. */
const lastFields: StepIssue['field'][] = ['confirm', 'receipt'];

/** Keeps what matters now in the part of the sheet that is seen. */
export function useSheetScroll({ content, issue, isCameraOpen }: Shown) {
  const scroller = useRef<ScrollView>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the content's name tells that it is new
  useLayoutEffect(() => scroller.current?.scrollTo({ y: 0, animated: false }), [content]);

  useEffect(() => {
    if (!issue) return;
    if (lastFields.includes(issue.field)) scroller.current?.scrollToEnd({ animated: false });
    else scroller.current?.scrollTo({ y: 0, animated: false });
  }, [issue]);

  /** The camera comes at the end too, with its shutter under it. */
  const onLayout = () => {
    if (isCameraOpen) scroller.current?.scrollToEnd({ animated: false });
  };
  return { scroller, onLayout };
}
