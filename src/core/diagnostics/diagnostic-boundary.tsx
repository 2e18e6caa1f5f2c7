/*
 * Catches an error thrown while the components below are drawn, shows a card with a retry button
 * in their place and captures the error as a fatal record. The failed flag decides which of the
 * two is drawn. The button clears it, and the children are then mounted anew, so the state they
 * held before is lost.
 */
import { Component, type ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { fonts } from '@/platform/fonts';
import { diagnostics } from './diagnostics';

const centred = { textAlign: 'center', fontFamily: fonts.regular } as const;

/** Takes the place of the application when it cannot be drawn; its colours need no theme. */
const RetryCard = ({ onRetry }: { onRetry: () => void }) => (
  <View style={{ flex: 1, justifyContent: 'center', gap: 16, padding: 28, backgroundColor: '#f4f3ed' }}>
    <Text role="heading" style={[centred, { fontSize: 20, fontFamily: fonts.bold, color: '#153e35' }]}>
      تعذّر عرض هذه الصفحة
    </Text>
    <Text style={[centred, { fontSize: 15, lineHeight: 26, color: '#334b43' }]}>
      تُرسَل التفاصيل التقنية تلقائياً عند توفر الاتصال. يمكنك إعادة المحاولة.
    </Text>
    <Pressable
      role="button"
      onPress={onRetry}
      style={{ minHeight: 52, justifyContent: 'center', borderRadius: 26, backgroundColor: '#153e35' }}
    >
      <Text style={[centred, { fontSize: 16, fontFamily: fonts.bold, color: 'white' }]}>إعادة المحاولة</Text>
    </Pressable>
  </View>
);

export class DiagnosticBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };

  /**
   * Runs while React is still rendering, so it only switches the flag; the side effect of
   * capturing belongs in componentDidCatch, which runs once the card is committed.
   */
  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown) {
    diagnostics.capture(error, { category: 'ui_render', severity: 'fatal' });
  }

  override render() {
    return this.state.failed ? (
      <RetryCard onRetry={() => this.setState({ failed: false })} />
    ) : (
      this.props.children
    );
  }
}
