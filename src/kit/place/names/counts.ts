export interface CountForms {
  one: string;
  two: string;
  /** Follows the numbers whose last two digits are 3 to 10. */
  few: string;
  many: string;
}

export function counted(count: number, { one, two, few, many }: CountForms) {
  if (count === 1) return one;
  if (count === 2) return two;
  const rest = count % 100;
  return `${count} ${rest >= 3 && rest <= 10 ? few : many}`;
}

const areas = { one: 'منطقة واحدة', two: 'منطقتان', few: 'مناطق', many: 'منطقة' };
const provinces = { one: 'محافظة واحدة', two: 'محافظتان', few: 'محافظات', many: 'محافظة' };
const results = { one: 'نتيجة واحدة', two: 'نتيجتان', few: 'نتائج', many: 'نتيجة' };

export const areaCountLabel = (count: number) => (count === 0 ? 'لا مناطق بعد' : counted(count, areas));

export const provinceCountLabel = (count: number) => counted(count, provinces);

/** The number of results, and of the provinces in which they lie when there are any. */
export function resultsLabel(count: number, inProvinces: number) {
  if (count === 0) return 'لا نتائج';
  const found = counted(count, results);
  return inProvinces < 1 ? found : `${found} في ${counted(inProvinces, { ...provinces, two: 'محافظتين' })}`;
}
