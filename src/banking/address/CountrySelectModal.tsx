/*
 * Lets the user pick a country from a searchable list in a dialog. The bank's countries are
 * grouped into sections by the current language and search text, then flattened into one run of
 * titles and rows for the long list. A pressed row goes up through the dialog, which passes the
 * country to its caller and closes. The search text belongs to the list, while the caller holds
 * the selected country and whether the dialog is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { noop } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { FoundCount } from '@/ui/feedback/FoundCount';
import { QueryView } from '@/ui/feedback/QueryView';
import { ResultNotFound } from '@/ui/feedback/ResultNotFound';
import { SearchInput } from '@/ui/form/SearchInput';
import { utilizeFocusAndBlur } from '@/ui/layout/screenHelpers';
import { type Block, LongList } from '@/ui/lists/LongList';
import { SelectableListItem } from '@/ui/lists/SelectableListItem';
import { Dialog } from '@/ui/modal/Dialog';
import { Text } from '@/ui/text/Text';
import { SCREEN_HEIGHT, Sizing } from '@/ui/theme/sizing';
import { GetCountriesDocument } from './address.generated';
import { type Country, countryName, countrySections } from './addressRules';

interface ListProps {
  selectedCountry: Country;
  onSelect: (country: Country) => void;
}

/**
 * The blocks state their heights to the list in advance, so these two have to fit what a row and a
 * title really take up.
 */
const ROW_HEIGHT = 56;
const TITLE_HEIGHT = 40;

/**
 * Works out the sections anew at each render, so typing filters the countries already loaded and
 * needs no further request.
 */
const AlphabeticalCountryList = ({ selectedCountry, onSelect }: ListProps) => {
  const { t, language } = useTranslation();
  const [query, setQuery] = useState('');
  const [searchField] = useState(utilizeFocusAndBlur);
  const countries = useBankQuery(GetCountriesDocument, { select: (data) => data.getCountries, cache: true });

  // The prefix keeps the key of a title apart from those of the rows, which are bare country codes
  // in the same list.
  const titleBlock = (title: string): Block => ({
    key: `title/${title}`,
    height: TITLE_HEIGHT,
    content: (
      <Text variant="P14Bold" tone="secondary" style={styles.initial}>
        {title}
      </Text>
    ),
  });
  // The selected row is found by its code, because the selected country needn't be the same object
  // as the one in the bank's answer.
  const rowBlock = (country: Country): Block => ({
    key: country.alpha2Code,
    height: ROW_HEIGHT,
    content: (
      <SelectableListItem
        id={country}
        title={countryName(country, language)}
        isSelected={country.alpha2Code === selectedCountry.alpha2Code}
        onSelected={onSelect}
      />
    ),
  });
  // This runs before the answer has come as well, hence the empty list. `QueryView` decides when
  // the outcome is shown.
  const sections = countrySections(countries.data ?? [], language, query);
  // Counts rows and not blocks, since blocks include the titles: sections with 3 and 2 countries
  // give 5 found, but 7 blocks if both have a title.
  const found = sections.flatMap(({ rows }) => rows).length;
  // A section without a title adds only its rows.
  const blocks = sections.flatMap(({ title, rows }) => [
    ...(title ? [titleBlock(title)] : []),
    ...rows.map(rowBlock),
  ]);

  // The list has the search text as its key, so each change of the text mounts it anew and it
  // doesn't keep the scroll position of the former results.
  return (
    <View style={styles.body}>
      <QueryView query={countries}>
        {() => (
          <>
            <SearchInput
              inputRef={searchField}
              value={query}
              placeholder={t('statementView.search.inputPlaceholder')}
              handleInputChange={setQuery}
              handleFieldClick={noop}
              onDarkBackground={false}
            />
            {query && found > 0 ? <FoundCount count={found} /> : null}
            {blocks.length > 0 ? <LongList key={query} blocks={blocks} /> : <ResultNotFound result={query} />}
          </>
        )}
      </QueryView>
    </View>
  );
};

interface Props extends ListProps {
  visible: boolean;
  closeModal: () => void;
}

/**
 * Stays controlled from outside: it closes only when the caller reacts to `closeModal` by changing
 * `visible`.
 */
export const CountrySelectModal = ({ visible, closeModal, selectedCountry, onSelect }: Props) => {
  const { t } = useTranslation();
  const title = t('cardsView.ordering.address.manualForm.countryTitle');

  // One press both chooses and closes; there is no separate confirmation.
  const choose = (country: Country) => {
    onSelect(country);
    closeModal();
  };

  // `hasOwnScroll` goes with the long list inside, which does the scrolling in place of the
  // dialog.
  return (
    <Dialog hasOwnScroll visible={visible} onClose={closeModal} title={title}>
      <AlphabeticalCountryList selectedCountry={selectedCountry} onSelect={choose} />
    </Dialog>
  );
};

const styles = StyleSheet.create({
  // Keeps its height while the results change.
  body: { flexShrink: 1, height: SCREEN_HEIGHT * 0.6, gap: Sizing.spacer.small },
  initial: {
    paddingTop: Sizing.spacer.base,
    paddingBottom: Sizing.spacer.macro,
    paddingHorizontal: Sizing.spacer.base,
  },
});
