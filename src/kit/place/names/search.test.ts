/*
 * Checks what a search finds, how it ranks and counts matches, and that repeated searches reuse
 * names already read without missing later additions to the same arrays. The first two tests share
 * one small set of areas, in which some names repeat across provinces.
 */
import { searchPlaces } from './search';

const provinces = [
  { id: 'damascus', name: 'دمشق' },
  { id: 'homs', name: 'حمص' },
];
/**
 * The id is the name, so the two areas called الميدان differ only by province. The id `far`
 * belongs to no listed province.
 */
const area = (name: string, province_id?: string) => ({ id: name, name, province_id });
const areas = [
  area('ساحة الميدان', 'homs'),
  area('حيّ الميدان', 'damascus'),
  area('الميدان', 'homs'),
  area('الميدان', 'damascus'),
  area('الشحم حمص', 'damascus'),
  area('حماة', 'far'),
  area('كفرسوسة'),
];

/**
 * Cuts the range out of the raw name, which proves that it points into the original text: a query
 * ending in ه gives back سوسة.
 */
const found = (query: string, options = {}) =>
  searchPlaces(query, provinces, areas, options).areas.map(({ area, province, range, rank }) => [
    area.name,
    province?.name,
    rank,
    range && area.name.slice(...range),
  ]);

// Rank 0 is a match at the start of the name, 1 at the start of a later word, both past the
// article, 2 inside a word, and 3 one with a slip, which has no range. Within a rank the names
// follow the alphabet, not the input. كفسوصة fails because it holds two slips: a missing letter
// and a wrong one.
test.each<[string, unknown[]]>([
  [
    'ميدان',
    [
      ['الميدان', 'حمص', 0, 'ميدان'],
      ['الميدان', 'دمشق', 0, 'ميدان'],
      ['حيّ الميدان', 'دمشق', 1, 'ميدان'],
      ['ساحة الميدان', 'حمص', 1, 'ميدان'],
    ],
  ],
  // Only the first place in a name counts.
  [
    'حم',
    [
      ['حماة', undefined, 0, 'حم'],
      ['الشحم حمص', 'دمشق', 2, 'حم'],
    ],
  ],
  ['حي', [['حيّ الميدان', 'دمشق', 0, 'حي']]],
  ['سوسه', [['كفرسوسة', undefined, 2, 'سوسة']]],
  // Four letters must stand there as they are, five may hold a slip.
  ['سوصة', []],
  ['كفرصوسة', [['كفرسوسة', undefined, 3, null]]],
  ['كفرسوسةة', [['كفرسوسة', undefined, 3, null]]],
  ['رسوسا', [['كفرسوسة', undefined, 3, null]]],
  ['كفسوصة', []],
  ['  ', []],
])('%s finds the places in order', (query, expected) => expect(found(query)).toEqual(expected));

// Six of the seven areas contain the letter. Their province ids are `homs`, `damascus` and the
// unlisted `far`, hence 3; the matching provinces are not part of the total.
test('a search counts what it cuts off, and in how many provinces it lies', () => {
  expect(searchPlaces('م', provinces, areas, { limit: 2 })).toMatchObject({
    areas: { length: 2 },
    total: 6,
    provinceCount: 3,
    provinces: [{ province: { id: 'homs' }, range: [1, 2] }, { province: { id: 'damascus' } }],
  });
  // Within a province no provinces are offered, though the name of this one matches too.
  expect(searchPlaces('م', provinces, areas, { province: 'homs' })).toMatchObject({
    total: 2,
    provinceCount: 1,
    provinces: [],
  });
});

test('a name is read once, however often it is searched', () => {
  let reads = 0;
  const many = Array.from({ length: 500 }, (_, index) => ({
    id: `${index}`,
    // The getter counts each access, so a search that goes back to the names shows up in `reads`.
    get name() {
      reads++;
      return `حارة ${(index * 79) % 500}`;
    },
  }));
  searchPlaces('ح', provinces, many);
  // The first search may read the names; from here on, neither a plain match nor one with a slip
  // may do so again.
  reads = 0;
  expect(searchPlaces('ا', provinces, many)).toMatchObject({ total: 500, areas: { length: 60 } });
  expect(searchPlaces('حاراة', provinces, many).total).toBe(500);
  expect(reads).toBe(0);
});

test('a search knows what its owner has added to the lists', () => {
  const towns = [{ id: 'hama', name: 'حماة' }];
  const streets = [area('الحاضر', 'hama')];
  expect(searchPlaces('السوق', towns, streets).total).toBe(0);
  // Changes the same array in place, so a search that trusted the array's identity alone would
  // miss it. The new area's province follows only later, and must then be found as well.
  streets.push(area('السوق', 'idlib'));
  expect(searchPlaces('السوق', towns, streets).areas).toMatchObject([{ province: undefined }]);
  towns.push({ id: 'idlib', name: 'إدلب' });
  expect(searchPlaces('السوق', towns, streets).areas).toMatchObject([{ province: { name: 'إدلب' } }]);
});
