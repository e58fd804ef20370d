/*
 * Runs `mayBeOwner` over typed names for one owner at a time, and expects it to accept all in
 * `same` and refuse all in `others`. The rows weigh leniency with initials, word order, accents
 * and legal forms against strictness with near spellings, numbers and company names.
 */
import { expect, test } from 'vitest';
import { mayBeOwner } from './ownerName';

// "Mar" is refused for Marko, being neither the whole word nor an initial, while "M" passes. "M.
// Kivisild" fails for Maxima because a single name can't be matched by an initial. "Saeveski" may
// still become "Saeveski Laud AS", but "Saeveski AS" is a finished company name with a word too
// few.
test.each([
  {
    owner: 'Marko Kivisild',
    same: [
      '',
      ' ',
      'M',
      'Marko',
      'Marko K',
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
      'Mar',
      'Marko Kivi',
      'Marko Kivisilt',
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
  { owner: 'Andres Tamm', same: ['ANDRES TAMM', 'Andres', 'A. Tamm'], others: ['Andrus Tamm', 'Andre'] },
  { owner: 'Kristiina Tamm', same: ['Kristiina'], others: ['Kristi', 'Kristi Tamm', 'Kristina Tamm'] },
  { owner: 'Aleksandr Petrov', same: [], others: ['Aleksander Petrov', 'Aleksandra Petrova'] },
  { owner: 'Jürgen Šmidt', same: ['Jurgen Smidt'], others: ['Jürgen Saar'] },
  {
    owner: 'Łukasz Sørensen-Þór',
    same: ['Lukasz Sorensen Thor', 'lukasz sorensen-thor'],
    others: ['Lukas Sorensen Thor'],
  },
  {
    owner: 'Đorđe Æbelø Groß',
    same: ['Dorde Aebelo Gross', 'ĐORĐE ÆBELØ GROẞ'],
    others: ['Dorde Abelo Gross'],
  },
  {
    owner: 'Lilleäri Sirel',
    same: ['Lilleari Sirel OÜ', 'OÜ Lilleäri Sirel', 'Lilleäri'],
    others: ['Lille', 'Lilleäri Roos', 'Roos OÜ'],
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
  { owner: 'Maxima', same: ['M', 'Maxima Eesti OÜ'], others: ['M. Kivisild'] },
  {
    owner: 'Korteriühistu Posti 11',
    same: ['KÜ Posti 11', 'Korteriuhistu Posti 11', 'Posti 11'],
    others: [
      'Korteriühistu',
      'Korteriühistu Posti 12',
      'Korteriühistu Posti 1',
      'Korteriühistu Posti 11-2',
      'Posti 111',
    ],
  },
  { owner: '55501003', same: ['55501003 '], others: ['5550', '55501002'] },
  { owner: '', same: ['Annika Rebane'], others: [] },
])('what may be the name of "$owner"', ({ owner, same, others }) => {
  const typed = [...same, ...others];
  // `filter` keeps the order, so one comparison finds both kinds of mistake: a name wrongly
  // refused is missing from the result, and one wrongly accepted is extra.
  expect(typed.filter((name) => mayBeOwner(name, owner))).toEqual(same);
});
