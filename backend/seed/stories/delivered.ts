import type { Calendar } from '../history';
import {
  call,
  customer,
  damascus,
  hand,
  marketer,
  type OrderStory,
  onDelivery,
  ownSale,
  pay,
  prepaid,
  start,
  wallet,
} from './story';

/** What the captain has delivered in the last days. */
export const deliveredOrders = ({ daysAgo, today }: Calendar): OrderStory[] => [
  {
    no: 1001,
    placed: daysAgo(6, 10),
    details: { ...customer('سلاف العمر', '0900512301'), ...damascus('المزة', 'شارع الفارابي') },
    products: [
      ['S1', 2],
      ['H1', 1],
    ],
    steps: [
      [daysAgo(6, 12), start],
      [daysAgo(6, 15), hand],
    ],
  },
  {
    no: 1002,
    placed: daysAgo(5, 9),
    details: {
      ...customer('ديمة سعيد', '0900512302'),
      ...damascus('كفرسوسة', 'قرب ساحة الأمويين'),
      ...marketer('نور الهاشمي'),
    },
    products: [['P1', 1]],
    profit: 15_000,
    steps: [
      [daysAgo(5, 11), start],
      [daysAgo(5, 13), hand],
    ],
  },
  {
    no: 1003,
    placed: daysAgo(4, 10),
    details: {
      ...customer('ريم الكردي', '0900512303'),
      ...damascus('المالكي', 'شارع الروضة'),
      ...wallet,
    },
    products: [['B2', 2]],
    steps: [
      [daysAgo(4, 12), start],
      [daysAgo(4, 16), hand],
    ],
  },
  {
    no: 1004,
    placed: daysAgo(3, 12),
    details: { ...customer('أبو كريم', '0900512304'), ...ownSale },
    products: [
      ['S2', 4],
      ['S3', 1],
    ],
    profit: 2_000,
    steps: [[daysAgo(3, 13), hand]],
  },
  {
    no: 1005,
    placed: daysAgo(3, 9),
    details: {
      ...customer('هيا الحموي', '0900512305'),
      ...damascus('المزة', 'مقابل كلية الآداب'),
      ...onDelivery,
    },
    products: [['T1', 1]],
    steps: [
      [daysAgo(2, 10), start],
      [daysAgo(2, 14), hand],
    ],
  },
  {
    no: 1006,
    placed: daysAgo(2, 9),
    details: {
      ...customer('مرح يوسف', '0900512306'),
      ...damascus('دمّر', 'مشروع دمّر، الجزيرة 9'),
      ...prepaid,
    },
    products: [
      ['K5', 1],
      ['K4', 1],
    ],
    steps: [
      [daysAgo(2, 10), pay],
      [daysAgo(1, 10), start],
      [daysAgo(1, 13), hand],
    ],
  },
  {
    no: 1007,
    placed: daysAgo(1, 9),
    details: { ...customer('غادة نصر', '0900512307'), ...damascus('المهاجرين', 'ساحة المصطبة') },
    products: [['C4', 2]],
    steps: [
      [today(0.2), start],
      [today(0.38), hand],
    ],
  },
  {
    no: 1008,
    placed: daysAgo(1, 11),
    details: {
      ...customer('شهد الخالد', '0900512308'),
      ...damascus('المزة', 'دوار الجوزة'),
      ...marketer('سحر الأتاسي'),
    },
    products: [
      ['B1', 1],
      ['B4', 1],
      ['B7', 1],
    ],
    profit: 8_000,
    steps: [
      [today(0.22), start],
      [today(0.5), hand],
    ],
  },
  {
    no: 1009,
    placed: daysAgo(1, 12),
    details: {
      ...customer('كوثر رمضان', '0900512309'),
      ...damascus('كفرسوسة', 'جانب فرن كفرسوسة الآلي'),
      delivery_mode: 'door',
      door_fee: 5_000,
      door_address: { street: 'شارع الفرن', building: '3', floor: '1' },
    },
    products: [['G4', 3]],
    steps: [
      [today(0.24), start],
      [today(0.7), hand],
    ],
  },
  {
    no: 1010,
    placed: daysAgo(4, 14),
    details: { ...customer('نسرين جابر', '0900512310'), ...damascus('دمّر', 'خلف المخفر') },
    products: [['K7', 1]],
    steps: [[daysAgo(3, 10), call('رفضت السعر')]],
  },
];
