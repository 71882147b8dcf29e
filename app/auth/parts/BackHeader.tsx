import { StyleSheet } from 'react-native';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { BoldText } from '../../ui/text';
import { PALETTE, TOUCH } from '../../ui/theme';
import { useGoBack } from '../../ui/useGoBack';

/** The chevron with the word "Back" beside it; both lead back. */
export function BackHeader() {
  const goBack = useGoBack();
  return (
    <DefaultHeader iconSize={24} style={styles.bar}>
      <BoldText
        size={14}
        color={PALETTE.gray[600]}
        onPress={goBack}
        // The chevron tells a screen reader the same.
        accessible={false}
        aria-hidden
        style={styles.word}
      >
        Back
      </BoldText>
    </DefaultHeader>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: TOUCH, marginLeft: -6, marginBottom: 8 },
  word: { paddingVertical: 12, paddingRight: 24 },
});
