/*
 * Lets the user choose the app's language from a searchable sheet. The list comes from a query,
 * and the current choice from the store's `language.prefix`, which also marks the chosen option. A
 * pick hands over to `switchLanguage`, which loads and stores the texts and changes the store.
 * Meanwhile `isSwitching` replaces the sheet by a loader, so that no second pick can start.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NotLoaded, useFreshQuery } from '../../ui/Loaded';
import { FooterLoader, LoadingFullScreen } from '../../ui/loaders';
import { OptionPicker } from '../../ui/selects/OptionPicker';
import { SearchSheet } from '../../ui/selects/SearchPanel';
import { showFailure } from '../../ui/snackbar';
import { FILL } from '../../ui/theme';
import { useGoBack, useLeave } from '../../ui/useGoBack';
import { messageOf } from '../http/errors';
import { typedUseSelector } from '../store';
import { getLanguages, type LanguageOption } from './api';
import { switchLanguage } from './switchLanguage';

export function LanguageSelect() {
  const current = typedUseSelector((state) => state.language.prefix);
  const goBack = useGoBack();
  const leave = useLeave();
  const [isSwitching, setSwitching] = useState(false);
  const query = useQuery({ queryKey: ['language-list'], queryFn: getLanguages });
  useFreshQuery(query);

  async function pick(language: LanguageOption) {
    // The language in use is not loaded again; the sheet just closes.
    if (language.code === current) return goBack();
    setSwitching(true);
    try {
      await switchLanguage(language);
      leave();
    } catch (error) {
      showFailure(messageOf(error));
      // Brings the list back for another try. After a success the flag stays set, so the list does
      // not reappear while the screen is being left.
      setSwitching(false);
    }
  }

  if (isSwitching) {
    return (
      <View style={styles.switching}>
        <LoadingFullScreen />
      </View>
    );
  }
  return (
    <SearchSheet onClose={goBack}>
      <OptionPicker
        title="Select language"
        options={query.data}
        chosen={query.data?.find(({ code }) => code === current)}
        labelOf={({ name, local_name }) => (local_name ? `${name} (${local_name})` : name)}
        onChoose={(language) => void pick(language)}
      >
        <NotLoaded query={query} waiting={<FooterLoader loadSize={40} />} />
      </OptionPicker>
    </SearchSheet>
  );
}

const styles = StyleSheet.create({ switching: { ...FILL, backgroundColor: '#0005' } });
