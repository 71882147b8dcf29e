/*
 * Shows a modal card that warns about deletion and offers two buttons, one to hide the profile and
 * one to delete the account. It holds no state: the caller decides when it is open and acts on
 * each choice through the callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { FormButton } from '../../../ui/FormButton';
import { ModalLayout } from '../../../ui/ModalLayout';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, RADIUS, SHADOW, SPACE } from '../../../ui/theme';

interface Props {
  /**
   * Neither button closes the dialog by itself, so the caller has to set this to false in onHide
   * and onDelete too.
   */
  isOpen: boolean;
  /** Another change of the visibility is under way. */
  isHiding: boolean;
  /**
   * Handed to the modal as its own way to change visibility, apart from the two choices.
   */
  onClose: () => void;
  onHide: () => void;
  /**
   * The choice is final as far as this dialog goes: it asks nothing further after the tap.
   */
  onDelete: () => void;
}

/** Offers the milder way before the account is deleted for good. */
export const DeletionDialog = ({ isOpen, isHiding, onClose, onHide, onDelete }: Props) => (
  <ModalLayout modalVisible={isOpen} changeVisibility={onClose}>
    <View style={styles.card}>
      <BoldText size={20} accessibilityRole="header">
        Delete Account?
      </BoldText>
      <DefaultText size={15} color={COLORS.textColorMid}>
        Deleting your account is permanent and will make you ineligible for future collaborations
        with Quelmo.
      </DefaultText>
      <DefaultText size={15} color={COLORS.textColorMid}>
        Instead, we recommend turning off <BoldText>Profile Visibility</BoldText>. This hides you
        from public search immediately but lets you reactivate your account later.
      </DefaultText>
      <View style={styles.choices}>
        <FormButton
          label="Turn Off Visibility"
          isBusy={isHiding}
          onPress={onHide}
          style={styles.half}
        />
        <FormButton
          isOutlined
          label="Delete Account"
          tone="danger"
          onPress={onDelete}
          style={styles.half}
        />
      </View>
    </View>
  </ModalLayout>
);

const styles = StyleSheet.create({
  card: {
    gap: SPACE.lg,
    padding: SPACE.xl,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
  choices: { flexDirection: 'row', gap: SPACE.md, marginTop: SPACE.sm },
  half: { flex: 1 },
});
