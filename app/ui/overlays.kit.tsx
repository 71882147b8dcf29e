/*
 * Lets layers that open over a page be tried by hand: a dialog within its parent, a modal layout
 * with and without measures, and a modal screen. They share one content, which puts a text field,
 * a menu and a question inside each layer. Whether a layer is open is held by the gallery or by
 * `Layout`, which hand the content a callback to close it.
 */
import { type ComponentProps, useState } from 'react';
import { TextInput, View } from 'react-native';
import { alert } from '../core/platform/alert';
import { Sample } from '../kit/Sample';
import { Dialog } from './Dialog';
import { FormButton } from './FormButton';
import { MenuOption } from './Menu';
import { MenuPop } from './MenuPop';
import { ModalLayout } from './ModalLayout';
import { ModalScreen } from './ModalScreen';
import { showSnackbar } from './snackbar';
import { BoldText, DefaultText } from './text';

const card = { padding: 20, gap: 12, borderRadius: 10, backgroundColor: 'white' } as const;

/**
 * Neither answer closes the layer from which the question was asked; "Yes" just shows a snackbar.
 */
const confirm = () =>
  alert('Are you sure?', undefined, [
    { text: 'No', style: 'cancel' },
    { text: 'Yes', onPress: () => showSnackbar('Removed') },
  ]);

/**
 * Knows nothing of the layer that holds it: "Cancel" calls `onClose`, and the owner decides what
 * that means.
 */
const Content = ({ onClose }: { onClose: () => void }) => (
  <View style={card}>
    <BoldText size={18}>Remove this person?</BoldText>
    <DefaultText size={14}>They will no longer see the messages of this group.</DefaultText>
    <TextInput placeholder="A reason, if you like" style={{ height: 44 }} />
    <MenuPop selected="For a week">
      <MenuOption>For a week</MenuOption>
      <MenuOption>For good</MenuOption>
    </MenuPop>
    <View style={{ flexDirection: 'row', justifyContent: 'flex-end' }}>
      <FormButton isOutlined label="Cancel" onPress={onClose} />
      <FormButton label="Remove" onPress={confirm} />
    </View>
  </View>
);

/**
 * The visibility props are written after the spread, so the state held here wins over any that are
 * passed in.
 */
function Layout(props: Partial<ComponentProps<typeof ModalLayout>>) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <FormButton label="Open" onPress={() => setOpen(true)} />
      <ModalLayout {...props} modalVisible={isOpen} changeVisibility={setOpen}>
        <Content onClose={() => setOpen(false)} />
      </ModalLayout>
    </>
  );
}

export function OverlayKit() {
  // One value for both layers, so the dialog and the modal screen cannot be open together.
  const [shown, setShown] = useState<'dialog' | 'screen'>();
  // Takes no arguments on purpose of its callers: `ModalScreen` passes some, which `setShown`
  // itself would store.
  const close = () => setShown(undefined);
  return (
    <>
      <Sample name="FormButton: dialog, over its parent" style={{ height: 380 }}>
        <FormButton label="Open" onPress={() => setShown('dialog')} />
        {shown === 'dialog' ? (
          <Dialog onClose={close}>
            <Content onClose={close} />
          </Dialog>
        ) : null}
      </Sample>
      <Sample name="ModalLayout">
        <Layout />
      </Sample>
      <Sample name="ModalLayout, 80 from the top and 80 % high">
        <Layout marginTop={80} heightInPercent={80} />
      </Sample>
      <Sample name="ModalScreen">
        <FormButton label="Open" onPress={() => setShown('screen')} />
        <ModalScreen modalVisible={shown === 'screen'} onClose={close}>
          <Content onClose={close} />
        </ModalScreen>
      </Sample>
    </>
  );
}
