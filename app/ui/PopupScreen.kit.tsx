/*
 * A sample popup with a sheet as high as its content; `closable` keeps its default, so the sheet
 * can be dismissed without the button, which calls what `useGoBack` returned.
 */
import { View } from 'react-native';
import { FormButton } from './FormButton';
import { PopupScreen } from './PopupScreen';
import { BoldText, DefaultText } from './text';
import { useGoBack } from './useGoBack';

export function PopupKit() {
  const goBack = useGoBack();
  return (
    <PopupScreen enableDynamicSizing>
      <View style={{ padding: 24, gap: 12, alignItems: 'center' }}>
        <BoldText size={18}>Your plan ends tomorrow</BoldText>
        <DefaultText size={14} style={{ textAlign: 'center' }}>
          Renew it to keep your sessions and your messages with your expert.
        </DefaultText>
        <FormButton label="Renew" onPress={goBack} />
      </View>
    </PopupScreen>
  );
}
