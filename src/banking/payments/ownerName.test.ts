import { expect, test } from 'vitest';
import { mayBeOwner } from './ownerName';

test.each([
  {
    owner: 'Marko Kivisild',
    same: [
      '',
      ' ',
      'M',
      'Mar',
      'Marko',
      'Marko K',
      'Marko Kivisilt',
      'KIVISILD Marko',
      'M. Kivisild',
      'Marko Juhan Kivisild',
      ' marko  kivisild ',
    ],
    others: [
      'A',
      'Annika',
      'Annika Rebane',
      'Marko Tamm',
      'Marko Kivi',
      'Marta Kivisild',
      'M. Rebane',
      '55501002',
      'Марко Кивисильд',
    ],
  },
  {
    owner: 'Mari Tamm',
    same: ['Tamm, Mari', 'M Tamm'],
    others: ['Mart Tamm', 'Mari Tamme', 'Mari-Liis Tamm'],
  },
  { owner: 'Mari-Liis Tamm', same: ['Mari Liis Tamm', 'MARILIIS TAMM', 'M.-L. Tamm'], others: ['Mari Tamm'] },
  { owner: 'Aleksandr Petrov', same: ['Aleksander Petrov'], others: ['Aleksandra Petrova'] },
  { owner: 'Jürgen Šmidt', same: ['Jurgen Smidt'], others: ['Jürgen Saar'] },
  {
    owner: 'Lilleäri Sirel',
    same: ['Lilleari Sirel OÜ', 'OÜ Lilleäri Sirel', 'Lille'],
    others: ['Lilleäri Roos', 'Roos OÜ'],
  },
  {
    owner: 'Saeveski Laud AS',
    same: ['AS Saeveski Laud', 'Saeveski Laud', 'Saeveski'],
    others: ['Saeveski AS', 'Saeveski Laud OÜ', 'Saeveski Uks AS', 'Tamm AS'],
  },
  {
    owner: 'Tamm OÜ',
    same: ['OÜ Tamm', 'Osaühing Tamm'],
    others: ['Tamm Ehitus OÜ', 'Osaühing Tamm Ehitus'],
  },
  { owner: 'Osaühing Tamm', same: ['TAMM OÜ', 'Tamm'], others: ['Osaühing Tamm Ehitus', 'Aktsiaselts Tamm'] },
  { owner: 'M. Kivisild', same: ['M', 'Marko Kivisild'], others: ['Maxima'] },
  {
    owner: 'Korteriühistu Posti 11',
    same: ['Korteriühistu', 'KÜ Posti 11', 'Korteriuhistu Posti 11', 'Posti 11'],
    others: ['Korteriühistu Posti 12', 'Korteriühistu Posti 1', 'Korteriühistu Posti 11-2', 'Posti 111'],
  },
  { owner: '55501003', same: ['5550'], others: ['55501002'] },
  { owner: '', same: ['Annika Rebane'], others: [] },
])('what may be the name of "$owner"', ({ owner, same, others }) => {
  const typed = [...same, ...others];
  expect(typed.filter((name) => mayBeOwner(name, owner))).toEqual(same);
});
