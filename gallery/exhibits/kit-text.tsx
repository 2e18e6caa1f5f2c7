/*
 * Shows the kit's text component in one column: sizes, weights, colours, centring, fixed scaling
 * and truncation. The samples mix Arabic words with Western and Arabic digits, because such lines
 * are where direction and alignment go wrong first.
 */
import { View } from 'react-native';
import { Chevron } from '@/kit/text/chevron';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import type { Exhibit } from '../exhibit';

/**
 * The row of three short words compares bold and regular text under a line limit, where a box
 * measured too narrow would cut a word that ought to fit. The last two samples are long on
 * purpose, to show cuts after one line and after two.
 */
function Texts() {
  const theme = useUITheme();
  return (
    <View style={{ gap: 6 }}>
      <T size={22} bold>
        طلبات اليوم
      </T>
      <T>سُلِّم الطلب 12 إلى الزبون في المزة، والباقي ٣ طلبات.</T>
      <T size={13} color={theme.inkSoft}>
        نص ثانوي يبدأ برقم ثم كلام
      </T>
      <T size={13}>1250 ل.س</T>
      <T fixed size={13}>
        حجم لا يتبع مقياس النص
      </T>
      <T center bold color={theme.brand}>
        نص في الوسط
      </T>
      <View style={[rtlRow, { gap: 4 }]}>
        <T bold color={theme.brand}>
          المزيد
        </T>
        <Chevron color={theme.brand} />
      </View>
      <View style={[rtlRow, { gap: 16 }]}>
        <T bold size={22} numberOfLines={1}>
          الأجور
        </T>
        <T size={22} numberOfLines={1}>
          نحو
        </T>
        <T bold size={22} numberOfLines={2}>
          التقرير
        </T>
      </View>
      <T size={22} numberOfLines={1}>
        نص أطول من السطر يُقطع عند حافته اليسرى ولا يخرج منها أبداً
      </T>
      <T size={22} numberOfLines={2}>
        نص يُقطع بعد سطره الثاني، فلا يظهر شيء من السطر الثالث مهما طال الكلام ومهما امتد
      </T>
    </View>
  );
}

export const exhibits: Exhibit[] = [{ name: 'kit-text', draw: () => <Texts /> }];
