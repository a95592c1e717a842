export const driver = {
  name: 'Ramon Dela Peña',
  vehicle: 'Motorcycle 20KG - Kestrel Urban 125',
  plate: '1380 - 0042KZ719',
};

export const products = [
  { name: 'Fried Chicken Meal', quantity: '1' },
  { name: 'Chocolate Sundae', quantity: '2' },
  { name: 'Chocolate props', quantity: '2' },
];

export const summaryStops = [
  {
    type: 'PICK UP',
    location: 'San Mateo',
    contactperson: 'Liza Manalo',
    contactnumber: '09170000101',
    cashhandling: '1200',
  },
  {
    type: 'PICK UP',
    location: 'Cainta',
    contactperson: 'Noel Abad',
    contactnumber: '09170000102345',
    cashhandling: '1200',
  },
  {
    type: 'DROP OFF',
    location: 'Quezon City',
    contactperson: 'Tess Robles',
    contactnumber: '091700103',
    cashhandling: '1200',
  },
];

const [street, town, city] = [
  { name: 'Liza Manalo', location: '12 Ilang St, Cubao, Quezon City', number: '09170000101' },
  { name: 'Noel Abad', location: 'Cainta, Rizal, Philippines', number: '09170000102' },
  { name: 'Tess Robles', location: 'Makati, Philippines', number: '09170000103' },
];

export const recentPlaces = [street, town, city, street];
export const foundPlaces = [town, city, street];

export const conversation = [
  ['02:10', 'Good afternoon! I am on my way.'],
  ['02:12', 'Thank you!'],
  ['02:16', 'Please read the documents before you sign.'],
  ['02:19', 'I will, and I will let you know.'],
  ['02:24', 'All right. Goodbye!'],
].map(([time, text], index) => ({
  id: String(index),
  text,
  time: `Jun-18-2020 ${time} PM`,
  isOwn: index % 2 === 1,
  isSeen: index % 2 === 1,
}));
