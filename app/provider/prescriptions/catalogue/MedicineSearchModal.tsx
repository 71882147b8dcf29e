/*
 * Searches the medicine catalogue page by page and leads on to another screen. The typed text goes
 * into useSearch, whose pages fill the list; a row leads to AddPrescriptionMedicine with its id,
 * and the add row to CreateMedicine with the typed words. Nothing is written to the prescription
 * here, whose id is only passed along.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Id } from '../../../core/store';
import { RetryLine } from '../../../ui/Loaded';
import { FooterLoader } from '../../../ui/loaders';
import { ModalLayout } from '../../../ui/ModalLayout';
import { NoRows } from '../../../ui/NoRows';
import { PagedList } from '../../../ui/PagedList';
import { Press } from '../../../ui/Press';
import { COLORS, SPACE, TOUCH } from '../../../ui/theme';
import { get_medicine_list } from '../api';
import { MedicineName } from '../MedicineName';
import { AddRow, SearchBox } from './SearchBox';
import { useSearch } from './useSearch';
import type { CatalogueProps } from './ValueList';

/** Finds the medicine to prescribe, or leads on to enter one that the catalogue lacks. */
export function MedicineSearchModal({
  service_id,
  country_code,
  prescription_id,
  translation: texts,
  handle_close,
}: CatalogueProps) {
  const navigation = useNavigation();
  // The key names everything that `read` adds to the search, so that results for another service,
  // country or prescription are cached apart.
  const search = useSearch({
    queryKey: ['medicine-list', service_id, country_code, prescription_id],
    size: 10,
    read: (search) => get_medicine_list({ ...search, service_id, country_code, prescription_id }),
  });

  // Closing comes along with navigating, as the modal would otherwise still be open on the way
  // back.
  const handle_select = (medicine_id: Id) => {
    handle_close();
    navigation.navigate('AddPrescriptionMedicine', { medicine_id, prescription_id });
  };
  const create_medicine = () => {
    handle_close();
    navigation.navigate('CreateMedicine', { name: search.text, prescription_id });
  };
  // Offered once the search is answered and the text is not blank, so nobody enters a medicine
  // that is still being looked up. It also follows the found rows, as the wanted one may not be
  // among them.
  const addRow =
    search.isAnswered && search.text.trim() ? (
      <AddRow hasSign label={`Add  "${search.text}"`} onPress={create_medicine} />
    ) : undefined;

  // Keying the list by the query gives each search a fresh list instead of the last one's scroll
  // position. An empty list says "No medicines found" only when the search is answered; before
  // that it shows the loader.
  return (
    <ModalLayout modalVisible changeVisibility={handle_close} heightInPercent={90}>
      <SearchBox placeholder={texts.search} text={search.text} onChangeText={search.setText}>
        <PagedList
          key={search.query}
          query={search.pages}
          keyOf={({ id }) => id}
          waiting={<FooterLoader loadSize={40} />}
          failed={(error, retry) => <RetryLine error={error} retry={retry} />}
          empty={
            search.isAnswered ? (
              <View>
                {addRow}
                <NoRows text="No medicines found" />
              </View>
            ) : (
              <FooterLoader loadSize={40} />
            )
          }
          end={addRow}
          renderItem={({ item }) => (
            <Press isRow onPress={() => handle_select(item.id)} style={styles.row}>
              <MedicineName medicine={item} by={texts.by} style={styles.name} />
              <Feather name="plus" size={20} color={COLORS.blueDark} />
            </Press>
          )}
        />
      </SearchBox>
    </ModalLayout>
  );
}

/**
 * The name takes the free width, which keeps the plus sign at the right edge.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingVertical: SPACE.sm,
  },
  name: { flex: 1 },
});
