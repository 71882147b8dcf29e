/*
 * Pages through the values of one clinical field while somebody types, and draws them as rows to
 * press. useValueSearch ties the field, language, service and country to useSearch, which adds the
 * typed text and the page; the Search it returns goes to ValueList, which hands a pressed value to
 * onPress.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import type { Id } from '../../../core/store';
import { RetryLine } from '../../../ui/Loaded';
import { FooterLoader } from '../../../ui/loaders';
import { PagedList } from '../../../ui/PagedList';
import { Press } from '../../../ui/Press';
import { DefaultText } from '../../../ui/text';
import { SPACE, TOUCH } from '../../../ui/theme';
import { get_field_value } from '../api';
import type { ClinicalField, FieldValue } from '../records';
import type { EditorTexts } from '../texts';
import { type Search, useSearch } from './useSearch';

/** What the editor gives each of its catalogues. */
export interface CatalogueProps {
  service_id: number;
  country_code: string;
  prescription_id: Id;
  translation: EditorTexts;
  handle_close: () => void;
}
export interface FieldProps<Value> extends CatalogueProps {
  field: ClinicalField & { values: Value[] };
  language_code: string;
}

/** Searches the values of a field, of all prescriptions or of what suits this one. */
export const useValueSearch = (
  { field, language_code, service_id, country_code }: FieldProps<unknown>,
  { prescription_id, first }: { prescription_id?: Id; first?: string },
) =>
  useSearch(
    {
      queryKey: ['field-value', field.id, language_code, service_id, country_code, prescription_id],
      size: 20,
      // The spread brings query, page and size. prescription_id comes from the second argument,
      // not from the field props, which hold one as well, so leaving it out there widens the
      // search. What is sent here also stands in queryKey; otherwise one search could show the
      // cached rows of another.
      read: (search) =>
        get_field_value({
          ...search,
          field_id: field.id,
          service_id,
          language_code,
          country_code,
          prescription_id,
        }),
    },
    first,
  );

interface Props {
  search: Search<FieldValue>;
  isShown?: (value: FieldValue) => boolean;
  onPress: (value: FieldValue) => void;
  /** In place of rows when there is none for what was typed. */
  empty: string | ReactElement;
}

/**
 * The key mounts a new list for each query. If "a" had no match and "ab" is typed, query is still
 * "a" for a moment, so isAnswered is false and the loader stands where the empty text would
 * wrongly speak for "ab".
 */
export const ValueList = ({ search, isShown, onPress, empty }: Props) => (
  <PagedList
    key={search.query}
    query={search.pages}
    keyOf={({ id }) => id}
    isShown={isShown}
    waiting={<FooterLoader loadSize={40} />}
    failed={(error, retry) => <RetryLine error={error} retry={retry} />}
    empty={search.isAnswered ? empty : <FooterLoader loadSize={40} />}
    renderItem={({ item }) => (
      <Press isRow onPress={() => onPress(item)} style={styles.row}>
        <DefaultText size={18}>{item.name}</DefaultText>
      </Press>
    )}
  />
);

const styles = StyleSheet.create({
  row: { minHeight: TOUCH, justifyContent: 'center', paddingVertical: SPACE.sm },
});
