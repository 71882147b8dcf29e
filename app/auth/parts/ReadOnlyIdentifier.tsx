/*
 * Shows an identifier as plain text in a field's frame, with a check mark before it and a "Change"
 * link after it. What the link does is up to the caller; by default it navigates back.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DefaultText } from '../../ui/text';
import { PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { fieldStyles } from './look';
import { TextLink } from './TextLink';

interface Props {
  value: string;
  /** Without it "Change" leads back to where the identifier was entered. */
  onChangeClick?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The e-mail address or phone number that the form belongs to. */
export function ReadOnlyIdentifier({ value, onChangeClick, style }: Props) {
  const navigation = useNavigation();
  // With no screen to go back to, the press does nothing.
  const goBack = () => navigation.canGoBack() && navigation.goBack();
  return (
    <View style={[fieldStyles.frame, styles.frame, style]}>
      <Ionicons name="checkmark-circle" size={16} color={PALETTE.green[700]} />
      <DefaultText size={15} style={styles.value}>
        {value}
      </DefaultText>
      <TextLink text="Change" size={12} onPress={onChangeClick ?? goBack} style={styles.change} />
    </View>
  );
}

/**
 * `frame` comes after `fieldStyles.frame` and thins its border from 2 to 1. `minWidth: 0` lets a
 * long address shrink and wrap, so that it does not push the link out.
 */
const styles = StyleSheet.create({
  frame: { borderWidth: 1, paddingLeft: SPACE.md, gap: SPACE.sm },
  value: { flex: 1, minWidth: 0, paddingVertical: SPACE.sm },
  change: { minWidth: TOUCH, paddingRight: SPACE.md, alignItems: 'flex-end' },
});
