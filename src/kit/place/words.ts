/**
 * Lists the texts of the place picker with their Arabic defaults, which address a woman.
 */
const LONGEST_NAME = 20;

export interface PlaceWords {
  /** Above the fields. */
  province: string;
  area: string;
  chooseProvince: string;
  chooseArea: string;
  title: string;
  search: string;
  suggestions: string;
  provinces: string;
  /** The search inside a province. */
  searchIn: (province: string) => string;
}

export const defaultWords: PlaceWords = {
  province: 'المحافظة',
  area: 'المنطقة',
  chooseProvince: 'اختاري المحافظة',
  chooseArea: 'اختاري المنطقة',
  title: 'أين يصل الطلب؟',
  search: 'ابحثي عن منطقة أو محافظة',
  suggestions: 'اقتراحات',
  provinces: 'المحافظات',
  // A name of 20 characters still stands in the text; one of 21 gives way to "this province",
  // which keeps the line short.
  searchIn: (province) => `ابحثي في مناطق ${province.length > LONGEST_NAME ? 'هذه المحافظة' : province}`,
};
