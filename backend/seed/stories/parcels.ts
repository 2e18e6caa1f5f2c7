import type { Calendar } from '../history';
import { carriers } from '../places';
import {
  collected,
  confirmed,
  customer,
  failed,
  type OrderStory,
  passedTo,
  pay,
  prepaid,
  returned,
  sent,
  shipped,
  turned,
  unanswered,
} from './story';

/** Orders that go through a carrier, at every stage. */
export const parcels = ({ daysAgo, today }: Calendar): OrderStory[] => [
  {
    no: 1040,
    placed: today(0.12),
    details: {
      ...customer('روان حلبي', '0900512360'),
      ...shipped('حلب', 'الفرقان', carriers.shahba, 'قرب دوار الفرقان'),
    },
    products: [['P4', 2]],
    steps: [],
  },
  {
    no: 1041,
    placed: daysAgo(1, 13),
    details: {
      ...customer('تالا ميرزا', '0900512361'),
      ...shipped('اللاذقية', 'الزراعة', carriers.sahel, 'شارع الجامعة'),
    },
    products: [['B3', 1]],
    steps: [[today(0.3), unanswered]],
  },
  {
    no: 1042,
    placed: daysAgo(2, 10),
    details: {
      ...customer('جودي شيخو', '0900512362'),
      ...shipped('حلب', 'العزيزية', carriers.shahba, 'جانب الحديقة العامة'),
    },
    products: [['P5', 1]],
    steps: [[daysAgo(1, 12), confirmed]],
  },
  {
    no: 1043,
    placed: daysAgo(5, 10),
    details: {
      ...customer('نغم الطويل', '0900512363'),
      ...shipped('حلب', 'الفرقان', carriers.shahba, 'مقابل الجامعة'),
    },
    products: [['P5', 1]],
    steps: [
      [daysAgo(5, 12), confirmed],
      [daysAgo(4, 11), sent('SH-20418')],
      [daysAgo(1, 16), failed],
    ],
  },
  {
    no: 1044,
    placed: daysAgo(1, 8),
    details: {
      ...customer('حلا إسبر', '0900512364'),
      ...shipped('حمص', 'الإنشاءات', carriers.shahba, 'شارع الأهرام'),
    },
    products: [['C3', 1]],
    steps: [
      [daysAgo(1, 9), confirmed],
      [today(0.1), sent('SH-20533')],
    ],
  },
  {
    no: 1045,
    placed: daysAgo(4, 9),
    details: {
      ...customer('زينة عبود', '0900512365'),
      ...shipped('اللاذقية', 'الرمل الشمالي', carriers.sahel, 'قرب الملعب'),
      ...prepaid,
    },
    products: [['T4', 1]],
    steps: [
      [daysAgo(4, 10), pay],
      [daysAgo(4, 11), confirmed],
      [daysAgo(3, 9), sent('7719003')],
    ],
  },
  {
    no: 1046,
    placed: daysAgo(10, 10),
    details: {
      ...customer('مايا صقر', '0900512366'),
      ...shipped('حلب', 'العزيزية', carriers.shahba, 'شارع فارس الخوري'),
    },
    products: [['K6', 1]],
    steps: [
      [daysAgo(10, 12), confirmed],
      [daysAgo(9, 11), sent('SH-19920')],
    ],
  },
  {
    no: 1047,
    placed: daysAgo(17, 10),
    details: {
      ...customer('آية ناصر', '0900512367'),
      ...shipped('اللاذقية', 'الزراعة', carriers.sahel, 'خلف المشفى'),
    },
    products: [['T3', 1]],
    steps: [
      [daysAgo(17, 12), confirmed],
      [daysAgo(16, 11), sent('7718120')],
    ],
  },
  {
    no: 1048,
    placed: daysAgo(8, 10),
    details: {
      ...customer('سيرين مخول', '0900512368'),
      ...shipped('حلب', 'الفرقان', carriers.shahba, 'دوار الصخرة'),
    },
    products: [['H5', 2]],
    steps: [
      [daysAgo(8, 11), confirmed],
      [daysAgo(7, 10), sent('SH-20011')],
      [daysAgo(3, 12), collected],
    ],
  },
  {
    no: 1049,
    placed: daysAgo(12, 10),
    details: {
      ...customer('لارا خوري', '0900512369'),
      ...shipped('حمص', 'الإنشاءات', carriers.shahba, 'شارع الحضارة'),
    },
    products: [['G6', 1]],
    steps: [
      [daysAgo(12, 11), confirmed],
      [daysAgo(11, 10), sent('SH-19702')],
      [daysAgo(2, 10), turned],
    ],
  },
  {
    no: 1050,
    placed: daysAgo(14, 10),
    details: {
      ...customer('جنى فارس', '0900512370'),
      ...shipped('اللاذقية', 'الرمل الشمالي', carriers.sahel, 'شارع المرفأ'),
    },
    products: [['C6', 1]],
    steps: [
      [daysAgo(14, 11), confirmed],
      [daysAgo(13, 10), sent('7718377')],
      [daysAgo(4, 10), returned],
    ],
  },
  {
    no: 1051,
    placed: daysAgo(5, 11),
    details: {
      ...customer('غزل شاهين', '0900512371'),
      ...shipped('حمص', 'الإنشاءات', carriers.shahba, 'قرب الملعب البلدي'),
    },
    products: [['H6', 1]],
    steps: [
      [daysAgo(5, 13), confirmed],
      [daysAgo(3, 10), sent('SH-20460')],
      [daysAgo(1, 17), passedTo(1052)],
    ],
  },
  {
    no: 1052,
    placed: daysAgo(2, 11),
    details: {
      ...customer('ليان الأتاسي', '0900512372'),
      ...shipped('حمص', 'الإنشاءات', carriers.shahba, 'شارع الدروبي'),
    },
    products: [['H6', 1]],
    steps: [[daysAgo(2, 14), confirmed]],
  },
];
