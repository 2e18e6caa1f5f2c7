/*
 * Closes an issued statement on the screen with a note when it is empty, a button that shows all
 * movements or fewer, and two buttons that share it. Whether the list is long is kept by the
 * owner, which cuts the rows at the same SHORT that decides here whether the toggle appears.
 * Sharing takes the whole statement, so the files hold every movement even while the list is cut.
 */
import { Pressable, View } from 'react-native';
import type { IssuedStatement } from '@/domain/records/custody';
import { Icon } from '@/ui/icons/icon';
import { Turn } from '@/ui/motion/turn';
import { StateButton } from '@/ui/state-button/state-button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { sharePdf, shareWorkbook } from './share-statement';

/** As many movements as are worth scrolling past. */
export const SHORT = 20;

interface Props {
  statement: IssuedStatement;
  /**
   * True while the full list is shown; it does not tell whether the statement has many rows.
   */
  isLong: boolean;
  onToggle: () => void;
}

/** The end of an issued statement, with its ways out of the application. */
export function StatementFoot({ statement, isLong, onToggle }: Props) {
  const { colors, s } = useTheme();
  // With 20 movements nothing is cut and no toggle appears; with 21 it does, and its label says
  // 21.
  const { length } = statement.rows;
  // Says what a press will do and counts all movements, not just the hidden ones. It is also the
  // name given to screen readers.
  const label = isLong ? 'إظهار أقل' : `عرض كل الحركات (${length})`;
  return (
    <View
      style={{
        gap: 12,
        padding: 16,
        borderBottomLeftRadius: 20,
        borderBottomRightRadius: 20,
        backgroundColor: colors.card,
      }}
    >
      {length === 0 && (
        <Text style={{ paddingVertical: 12, textAlign: 'center', color: colors.muted }}>
          لا حركات في هذه الفترة.
        </Text>
      )}
      {length > SHORT && (
        <Pressable
          role="button"
          aria-label={label}
          aria-expanded={isLong}
          onPress={onToggle}
          style={[s.row, { justifyContent: 'center', minHeight: 44 }]}
        >
          <Text style={{ fontSize: 14, fontWeight: '700', color: colors.primary }}>{label}</Text>
          <Turn open={isLong}>
            <Icon name="chev" size={16} />
          </Turn>
        </Pressable>
      )}
      <View style={[s.row, { gap: 10 }]}>
        <View style={{ flex: 1 }}>
          <StateButton
            icon="receipt"
            label="PDF"
            savingLabel="جارٍ التحضير…"
            doneLabel="تم"
            onPress={() => sharePdf(statement)}
          />
        </View>
        <View style={{ flex: 1 }}>
          <StateButton
            outline
            icon="chart"
            label="Excel"
            savingLabel="جارٍ التحضير…"
            doneLabel="تم"
            onPress={() => shareWorkbook(statement)}
          />
        </View>
      </View>
    </View>
  );
}
