/*
 * Pins down how names are folded, sorted and cut into letters, which suggestions survive, and how
 * counts are worded. The cases build on each other: sorting and letters rest on the bare name,
 * which rests on the folded one.
 */
import { areaCountLabel, counted, provinceCountLabel, resultsLabel } from './counts';
import { bareName, foldArabic } from './fold';
import { comparePlaceNames, groupByLetter, letterOf, sortPlaces } from './order';
import { placeSuggestions } from './suggestions';

const named = (...names: string[]) => names.map((name) => ({ name }));

// In the first row the two leading spaces and the vowel marks at 5, 7 and 9 vanish, so the six
// letters left point back to 2, 3, 4, 6, 8 and 10.
test.each([
  ['  الأُرْدُن  ', 'الاردن', [2, 3, 4, 6, 8, 10]],
  ['حماة ١٢٣ ۱۲۳ ABC', 'حماه 123 123 abc', undefined],
  ['آل\u00a0 ـ ٱلکرى ؤئی', 'ال الكري ويي', undefined],
  [' \n ', '', []],
])('%s folds to %s', (text, folded, at) => {
  const name = foldArabic(text);
  expect(name.folded).toBe(folded);
  expect(name.at).toHaveLength(folded.length);
  if (at) expect(name.at).toEqual(at);
});

// The article goes only when a letter follows it directly, so a lone ال and one before a space
// both stay. A first character outside the alphabet, or none, gives #.
test.each([
  ['الميدان', 'ميدان', 'م'],
  ['ال', 'ال', 'أ'],
  ['ال حارة', 'ال حاره', 'أ'],
  ['آمنة', 'امنه', 'أ'],
  ['ياسمين', 'ياسمين', 'ي'],
  ['12', '12', '#'],
  ['ءامنة', 'ءامنه', '#'],
  ['', '', '#'],
])('%s is compared as %s and stands under %s', (name, bare, letter) => {
  expect(bareName(name)).toBe(bare);
  expect(letterOf(name)).toBe(letter);
});

test('names follow the alphabet, whatever their article and their alef', () => {
  // The empty name has the shortest key. A space sorts before letters, so باب توما precedes بابا.
  // Names with equal bare forms are decided by their raw text, where أ has a lower code than ا.
  const ordered = ['', 'أحمد', 'احمد', 'باب توما', 'بابا', 'الميدان', 'ميدان', '12', 'Zahra', 'ءامنة'];
  const shuffled = named(...ordered.toReversed());
  expect(sortPlaces(shuffled)).toEqual(named(...ordered));
  // Sorting must leave the caller's array as it was.
  expect(shuffled).toEqual(named(...ordered.toReversed()));
  expect(comparePlaceNames('أحمد', 'احمد')).toBeLessThan(0);
  expect(comparePlaceNames('حمص', 'حمص')).toBe(0);
});

test('only a list of more than 12 is cut into letters', () => {
  // 3 and 9 make exactly 12, which is still not cut; the thirteenth name tips it over.
  const places = named('باب', 'البرج', 'تل', ...Array.from({ length: 9 }, (_, index) => `زقاق ${index}`));
  expect(groupByLetter(places)).toBeNull();
  const sections = groupByLetter([...places, { name: '7 نيسان' }]) ?? [];
  expect(sections.map(({ letter, items }) => [letter, items.length])).toEqual([
    ['ب', 2],
    ['ت', 1],
    ['ز', 9],
    ['#', 1],
  ]);
});

test('the first four suggestions that lead somewhere are shown, each once', () => {
  const areas = ['1', '2', '3', '4', '5'].map((id) => ({ id, name: id }));
  // `gone` and the empty id match no area and the second 2 is a repeat; 4 would be the fifth and
  // is cut off.
  const suggestions = ['2', 'gone', '2', '', '1', '5', '3', '4'].map((area) => ({ area, tag: 'سابقة' }));
  expect(placeSuggestions(suggestions, areas).map(({ area }) => area)).toEqual(['2', '1', '5', '3']);
});

// 103 takes the form for 3 because only the last two digits count, while 14 lies beyond 10. Two
// provinces change their form after the preposition.
test.each([
  [areaCountLabel(0), 'لا مناطق بعد'],
  [areaCountLabel(2), 'منطقتان'],
  [areaCountLabel(103), '103 مناطق'],
  [provinceCountLabel(0), '0 محافظة'],
  [provinceCountLabel(14), '14 محافظة'],
  [resultsLabel(0, 3), 'لا نتائج'],
  [resultsLabel(12, 1), '12 نتيجة في محافظة واحدة'],
  [resultsLabel(7, 2), '7 نتائج في محافظتين'],
  [resultsLabel(3, 0), '3 نتائج'],
  [counted(1, { one: 'واحد', two: 'اثنان', few: 'قليل', many: 'كثير' }), 'واحد'],
])('counts read %s', (label, expected) => expect(label).toBe(expected));
