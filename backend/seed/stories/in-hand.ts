import type { Calendar } from '../history';
import {
  call,
  customer,
  damascus,
  marketer,
  type OrderStory,
  onDelivery,
  ownSale,
  pay,
  plan,
  prepaid,
  reopen,
  start,
  visit,
  wallet,
} from './story';

/** The door-to-door orders that the captain has in hand today. */
export const ordersInHand = ({ daysAgo, today, ahead }: Calendar): OrderStory[] => [
  {
    no: 1016,
    placed: daysAgo(1, 19),
    details: {
      ...customer('رنا العلي', '0900 512 340'),
      ...damascus('المزة', 'أوتوستراد المزة، جانب مشفى الرازي'),
      delivery_mode: 'door',
      door_fee: 5_000,
      door_address: {
        street: 'شارع الجلاء',
        building: '14',
        floor: '3',
        apartment: '7',
        landmark: 'فوق صيدلية النور',
      },
      map_url: 'https://maps.example.org/?q=33.5024,36.2515',
      note: 'الرجاء الاتصال قبل الوصول بربع ساعة',
    },
    products: [
      ['B1', 2],
      ['H1', 1],
    ],
    steps: [],
  },
  {
    no: 1017,
    placed: today(0.05),
    details: {
      ...customer('هدى منصور', '+963 900 512 341'),
      ...damascus('كفرسوسة', 'خلف المول، بناء الياسمين'),
      ...marketer('نور الهاشمي'),
      note: 'ADS-7c9e6679-7425-40de-944b-e07fc1f90ae7 الزبونة تفضّل المساء',
    },
    products: [
      ['P1', 1],
      ['B3', 1],
    ],
    profit: 12_000,
    steps: [],
  },
  {
    no: 1018,
    placed: today(0.1),
    details: {
      ...customer('سوسن قباني', '٠٩٠٠٥١٢٣٤٢'),
      ...damascus('المالكي', 'شارع عدنان المالكي، قرب الحديقة'),
      ...prepaid,
    },
    products: [['K5', 1]],
    steps: [],
  },
  {
    no: 1019,
    placed: today(0.15),
    details: {
      ...customer('ميساء درويش', '0900512343'),
      ...damascus('دمّر', 'مشروع دمّر، الجزيرة 16'),
      ...prepaid,
    },
    products: [
      ['T1', 1],
      ['S1', 2],
    ],
    steps: [[today(0.3), pay]],
  },
  {
    no: 1020,
    placed: today(0.2),
    details: {
      ...customer('عبير سليمان', '0900512344'),
      ...damascus('المهاجرين', 'آخر الخط، دخلة الفرن'),
      ...wallet,
    },
    products: [['H2', 2]],
    steps: [],
  },
  {
    no: 1021,
    placed: today(0.25),
    details: {
      ...customer('دعاء الصباغ', '0900512345'),
      ...damascus('المزة', 'فيلات غربية، مقابل المدرسة'),
    },
    products: [
      ['T5', 1],
      ['B7', 2],
    ],
    steps: [],
  },
  {
    no: 1022,
    placed: today(0.3),
    details: { ...customer('جار المحل', '0900512346'), ...ownSale },
    products: [['S1', 1]],
    profit: 6_000,
    steps: [],
  },
  {
    no: 1023,
    placed: today(0.02),
    details: {
      ...customer('لينا حداد', '0900512347'),
      ...damascus('كفرسوسة', 'تنظيم كفرسوسة، برج 4'),
      ...onDelivery,
    },
    products: [
      ['B2', 1],
      ['B4', 1],
    ],
    steps: [
      [today(0.5), start],
      [today(0.52), plan('سأمرّ بعد جولة المزة', ahead(1.5))],
    ],
  },
  {
    no: 1024,
    placed: daysAgo(1, 17),
    details: {
      ...customer('فرح الزعبي', '0900512348'),
      ...damascus('المزة', 'شيخ سعد، فوق مكتبة الأمل'),
      ...marketer('نور الهاشمي'),
    },
    products: [['G3', 1]],
    profit: 9_500,
    steps: [[today(0.55), start]],
  },
  {
    no: 1025,
    placed: daysAgo(1, 15),
    details: {
      ...customer('نجلاء عيسى', '0900512349'),
      ...damascus('المالكي', 'ساحة المالكي، بناء 9'),
      ...wallet,
    },
    products: [
      ['P3', 1],
      ['C1', 2],
    ],
    steps: [[today(0.58), start]],
  },
  {
    no: 1026,
    placed: daysAgo(1, 14),
    details: {
      ...customer('وفاء الشهابي', '0900512350'),
      ...damascus('دمّر', 'دمّر البلد، قرب الجسر'),
    },
    products: [['K4', 1]],
    steps: [[today(0.6), start]],
  },
  {
    no: 1027,
    placed: daysAgo(2, 12),
    details: {
      ...customer('إيمان طه', '0900512351'),
      ...damascus('المهاجرين', 'شارع ناظم باشا'),
    },
    products: [['H4', 1]],
    steps: [
      [daysAgo(1, 11), start],
      [today(0.4), visit('no_answer', 'اتصلت مرتين')],
    ],
  },
  {
    no: 1028,
    placed: daysAgo(2, 13),
    details: {
      ...customer('أمل النجار', '0900512352'),
      ...damascus('المزة', 'المزة جبل، دخلة الحديقة'),
    },
    products: [
      ['B5', 1],
      ['B6', 1],
    ],
    steps: [[today(0.42), visit('closed')]],
  },
  {
    no: 1029,
    placed: daysAgo(2, 15),
    details: {
      ...customer('رغد بركات', '0900512353'),
      ...damascus('كفرسوسة', 'اللوان، قرب الجامع'),
    },
    products: [['T6', 1]],
    steps: [
      [daysAgo(1, 12), start],
      [today(0.45), visit('other', 'تريد تبديل اللون، تنتظر رد المسوّقة')],
    ],
  },
  {
    no: 1030,
    placed: daysAgo(1, 10),
    details: {
      ...customer('سهير قدور', '0900512354'),
      ...damascus('المالكي', 'أبو رمانة، جانب المصرف'),
    },
    products: [['P6', 2]],
    steps: [],
  },
  {
    no: 1031,
    placed: daysAgo(3, 11),
    details: {
      ...customer('ياسمين عرفة', '0900512355'),
      ...damascus('دمّر', 'ضاحية قدسيا، مدخل 2'),
    },
    products: [['C5', 1]],
    steps: [
      [daysAgo(2, 12), call('ألغت الزبونة الطلب')],
      [today(0.35), reopen],
    ],
  },
  {
    no: 1032,
    placed: today(0.01),
    details: {
      ...customer('بتول مراد', '0900512356'),
      ...damascus('المزة', 'المزة 86، الشارع الرئيسي'),
      status: 'new',
    },
    products: [['S4', 1]],
    steps: [],
  },
];
