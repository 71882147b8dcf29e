import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Loaded } from '../../ui/Loaded';
import { FooterLoader, LoadingFullScreen } from '../../ui/loaders';
import { Press } from '../../ui/Press';
import { SearchField } from '../../ui/selects/SearchField';
import { CHOSEN, SearchSheet } from '../../ui/selects/SearchPanel';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { BACKDROP, FILL, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { useGoBack, useLeave } from '../../ui/useGoBack';
import { messageOf } from '../http/errors';
import { typedUseSelector } from '../store';
import { getLanguages, type LanguageOption } from './api';
import { switchLanguage } from './switchLanguage';

export function LanguageSelect() {
  const current = typedUseSelector((state) => state.language.prefix);
  const goBack = useGoBack();
  const leave = useLeave();
  const [search, setSearch] = useState('');
  const [isSwitching, setSwitching] = useState(false);
  const query = useQuery({ queryKey: ['language-list'], queryFn: getLanguages });
  const languages = query.data ?? [];
  const chosen = languages.find(({ code }) => code === current);
  const words = search.trim().toLowerCase();
  const others = languages.filter(
    ({ code, name, local_name }) =>
      code !== current && [name, local_name].some((text) => text.toLowerCase().includes(words)),
  );

  async function pick(language: LanguageOption) {
    setSwitching(true);
    try {
      await switchLanguage(language);
      leave();
    } catch (error) {
      showSnackbar(messageOf(error));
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
    <SearchSheet onClose={goBack} backdrop={BACKDROP} height={0.7} style={styles.panel}>
      <BoldText size={18} accessibilityRole="header">
        Select language
      </BoldText>
      {chosen && <Row language={chosen} isChosen onPress={goBack} />}
      <SearchField placeholder="Search here" value={search} onChangeText={setSearch} />
      <Loaded query={query} waiting={<FooterLoader loadSize={40} />}>
        {() => (
          <FlatList
            data={others}
            keyExtractor={({ code }) => code}
            keyboardShouldPersistTaps="handled"
            renderItem={({ item }) => <Row language={item} onPress={() => void pick(item)} />}
            style={styles.list}
          />
        )}
      </Loaded>
    </SearchSheet>
  );
}

interface RowProps {
  language: LanguageOption;
  isChosen?: boolean;
  onPress: () => void;
}

function Row({ language: { name, local_name }, isChosen = false, onPress }: RowProps) {
  const text = `${name} (${local_name})`;
  return (
    <Press
      aria-selected={isChosen}
      onPress={onPress}
      style={[styles.row, isChosen && styles.chosen]}
    >
      {isChosen ? (
        <BoldText size={15} color={CHOSEN.text}>
          {text}
        </BoldText>
      ) : (
        <DefaultText size={15}>{text}</DefaultText>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  switching: { ...FILL, backgroundColor: '#0005' },
  panel: {
    gap: SPACE.md,
    padding: SPACE.lg,
    paddingBottom: 0,
    borderTopLeftRadius: RADIUS.lg,
    borderTopRightRadius: RADIUS.lg,
  },
  list: { flex: 1 },
  row: {
    minHeight: TOUCH + 4,
    justifyContent: 'center',
    paddingVertical: SPACE.sm,
    paddingHorizontal: SPACE.md,
    borderRadius: RADIUS.md,
  },
  chosen: { backgroundColor: CHOSEN.background },
});
