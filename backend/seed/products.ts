/*
 * Expands a compact table of shelves into categories, products and stock. A product's code,
 * barcode, picture and limits are derived from its shelf and its position there, with a few codes
 * picked out as exceptions. Products have to be in the world before stock is added, since the
 * stock is built by walking the products already inserted.
 */
import type { Product } from '../world/rows';
import type { World } from '../world/world';
import { warehouses } from './people';
import { stableId } from './stable-id';

type Item = [name: string, price: number];

/**
 * The letter must be unique among shelves: it begins the product codes and also names the category
 * id.
 */
interface Shelf {
  name: string;
  letter: string;
  shape: string;
  hue: number;
  /**
   * Order matters. Moving an item changes its code, and with it the id, barcode, picture, limits
   * and stock, and stories that order by code would then sell something else. Append new items at
   * the end.
   */
  items: Item[];
}

const shelves: Shelf[] = [
  {
    name: 'العناية بالبشرة',
    letter: 'B',
    shape: 'tube',
    hue: 150,
    items: [
      ['كريم مرطب بالصبار 200 مل', 48_000],
      ['واقي شمس للوجه 50 مل', 95_000],
      ['سيروم فيتامين سي', 110_000],
      ['غسول بالشاي الأخضر', 52_000],
      ['قناع الطين الطبيعي', 67_000],
      ['مقشّر القهوة للجسم', 58_500],
      ['ماء ورد شامي 250 مل', 22_000],
    ],
  },
  {
    name: 'العناية بالشعر',
    letter: 'H',
    shape: 'bottle',
    hue: 28,
    items: [
      ['شامبو زيت الغار 500 مل', 45_000],
      ['بلسم الأرغان 400 مل', 49_000],
      ['زيت الخروع 60 مل', 31_000],
      ['حمام كريم بزبدة الشيا', 54_000],
      ['بخاخ الحماية من الحرارة', 62_000],
      ['حناء بنية 150 غ', 18_000],
      ['سيروم للأطراف', 71_250],
    ],
  },
  {
    name: 'الصابون والتنظيف',
    letter: 'S',
    shape: 'box',
    hue: 95,
    items: [
      ['صابون غار حلبي 6 قطع', 60_000],
      ['صابون زيت الزيتون', 15_000],
      ['سائل جلي بالليمون 1 ل', 19_500],
      ['منظف أرضيات 2 ل', 33_000],
      ['مسحوق غسيل 3 كغ', 78_000],
      ['معطر أقمشة', 27_000],
      ['مناديل مبللة 72 قطعة', 12_500],
    ],
  },
  {
    name: 'العطور',
    letter: 'P',
    shape: 'bottle',
    hue: 285,
    items: [
      ['عطر ياسمين الشام 50 مل', 165_000],
      ['عطر العود الدافئ 50 مل', 190_000],
      ['بخاخ جسم بالفانيليا', 58_000],
      ['مسك أبيض 12 مل', 45_000],
      ['معطر جو بالخزامى', 36_000],
      ['عيدان معطرة', 72_000],
      ['شمعة بالقرفة', 41_000],
    ],
  },
  {
    name: 'أدوات المطبخ',
    letter: 'K',
    shape: 'pan',
    hue: 8,
    items: [
      ['مقلاة غرانيت 28 سم', 215_000],
      ['طنجرة بغطاء زجاجي', 285_000],
      ['طقم سكاكين 5 قطع', 140_000],
      ['مصفاة ستانلس', 64_000],
      ['علب حفظ 6 قطع', 89_000],
      ['إبريق شاي 1.5 ل', 125_000],
      ['ميزان مطبخ رقمي', 118_000],
    ],
  },
  {
    name: 'المفروشات',
    letter: 'T',
    shape: 'towel',
    hue: 205,
    items: [
      ['طقم مناشف قطن 3 قطع', 135_000],
      ['غطاء سرير مفرد', 240_000],
      ['وسادة طبية', 155_000],
      ['شرشف طاولة مطرز', 98_000],
      ['بطانية خفيفة', 260_000],
      ['سجادة حمام', 74_000],
      ['روب حمام قطني', 225_000],
    ],
  },
  {
    name: 'الحقائب',
    letter: 'G',
    shape: 'bag',
    hue: 340,
    items: [
      ['حقيبة يد جلدية', 320_000],
      ['حقيبة ظهر للمدرسة', 185_000],
      ['محفظة نسائية', 92_000],
      ['حقيبة تسوق قماش', 28_000],
      ['حقيبة سفر صغيرة', 410_000],
      ['حقيبة مكياج', 55_000],
      ['حزام جلد طبيعي', 84_000],
    ],
  },
  {
    name: 'الأطفال',
    letter: 'C',
    shape: 'jar',
    hue: 48,
    items: [
      ['كريم للأطفال 100 غ', 26_000],
      ['شامبو أطفال بلا دموع', 34_000],
      ['حفاضات قياس 4', 145_000],
      ['رضاعة زجاجية 240 مل', 47_000],
      ['لعبة مكعبات خشبية', 88_000],
      ['بطانية أطفال', 105_000],
      ['مقياس حرارة رقمي', 69_000],
    ],
  },
];

/** What lies in the captain's warehouse; everything else is well stocked. */
const scarce: Record<string, number> = { T5: 0, K2: 0, P2: 1, G1: 2, C3: 3, S5: 3, H7: 2 };
/**
 * Codes listed here get null in place of the derived value, so that the worlds also contain
 * products lacking a barcode or, below, a category.
 */
const withoutBarcode = ['S2', 'G4', 'P7'];
const withoutCategory = ['G7', 'C7'];

export const productId = (code: string) => stableId(`product ${code}`);

function product(shelf: Shelf, [name, price]: Item, index: number): Product {
  // Positions count from 0 but codes from 1: the third item of shelf B is B3. Keep a shelf to nine
  // items, because the barcode and the stock formula both count on a single digit.
  const code = `${shelf.letter}${index + 1}`;
  // Letter code times 100 plus position, padded to five digits. For B3 that is 66 * 100 + 2 =
  // 6602, so '06602', and the barcode becomes 621000660202. Different letters lie 100 apart and
  // cannot collide.
  const serial = String(shelf.letter.charCodeAt(0) * 100 + index).padStart(5, '0');
  // The position also spreads the special cases over each shelf: the third and sixth items have no
  // profit cap, and the fifth has a max_order_qty of 5 where the others have 0. The hue moves by 4
  // per item, so B3 gets tube-158.
  return {
    id: productId(code),
    name,
    code,
    category_id: withoutCategory.includes(code) ? null : stableId(`category ${shelf.letter}`),
    barcode: withoutBarcode.includes(code) ? null : `62100${serial}0${index}`,
    image: `/pictures/${shelf.shape}-${shelf.hue + index * 4}.png`,
    admin_price: price,
    profit_cap: index % 3 === 2 ? null : 20,
    max_order_qty: index === 4 ? 5 : 0,
  };
}

export function addProducts(world: World) {
  for (const shelf of shelves) {
    // Must hash the same text as category_id in product(), or the products would point to a
    // category that does not exist.
    world.categories.insert({ id: stableId(`category ${shelf.letter}`), name: shelf.name });
    shelf.items.forEach((item, index) => {
      world.products.insert(product(shelf, item, index));
    });
  }
}

/** Fills the warehouses. Whoever sells from them afterwards changes these numbers. */
export function addStock(world: World, pieces = 24) {
  for (const { id, code } of world.products.all()) {
    // A repeatable spread from 0 to 16 instead of random numbers, so each run stocks the same. For
    // B1: (66 * 7 + 49 * 5) % 17 = 707 % 17 = 10, which gives 34, 18 and 15 pieces with the
    // default of 24.
    const variety = (code.charCodeAt(0) * 7 + code.charCodeAt(1) * 5) % 17;
    // The scarce list applies to the first warehouse alone. It needs ?? because 0 is a real count:
    // with || the sold-out T5 and K2 would be filled up. T5 still has 11 and 8 pieces in the other
    // two.
    const counts = [
      [warehouses.mazzeh, scarce[code] ?? pieces + variety],
      [warehouses.midan, 8 + variety],
      [warehouses.aleppo, 5 + variety],
    ] as const;
    for (const [warehouse_id, qty] of counts) world.stock.insert({ warehouse_id, product_id: id, qty });
  }
}
