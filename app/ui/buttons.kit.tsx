import Ionicons from '@expo/vector-icons/Ionicons';
import { COLORS } from '../core/config/constants/colors';
import { Sample } from '../kit/Sample';
import {
  ButtonIcon,
  ButtonSolid,
  ButtonSolidSm,
  ButtonText,
  ButtonTransparent,
  ButtonTransparentSm,
} from './buttons';
import { ToolButton } from './ToolButton';
import { WideButton } from './WideButton';

const row = { flexDirection: 'row', alignItems: 'center' } as const;
const press = () => {};
const wide = { color: COLORS.blueDark, onPress: press };

export function ButtonKit() {
  return (
    <>
      <Sample name="A row of a dialog" style={row}>
        <ButtonTransparent label="Cancel" onPress={press} />
        <ButtonSolid label="Confirm" onPress={press} />
      </Sample>
      <Sample name="In another colour" style={row}>
        <ButtonTransparent label="Cancel" color={COLORS.blueDark} onPress={press} />
        <ButtonSolid label="Confirm" color={COLORS.blueDark} onPress={press} />
      </Sample>
      <Sample name="Following the font scale" style={row}>
        <ButtonTransparentSm label="Later" onPress={press} />
        <ButtonSolidSm label="Submit" onPress={press} />
      </Sample>
      <Sample name="A long label">
        <ButtonSolidSm label="Continue with the next step" onPress={press} />
      </Sample>
      <Sample name="Icons: enabled, disabled" style={row}>
        <ButtonIcon
          accessibilityLabel="Edit"
          icon={<Ionicons name="create-outline" size={24} />}
          handleChange={press}
        />
        <ButtonIcon
          accessibilityLabel="Delete"
          icon={<Ionicons name="trash-outline" size={24} />}
          handleChange={press}
          disabled
        />
      </Sample>
      <Sample name="Tool" style={row}>
        <ToolButton label="Close" onPress={press}>
          <Ionicons name="close" size={24} />
        </ToolButton>
      </Sample>
      <Sample name="Wide: ready, at work, not yet">
        <WideButton label="Submit" {...wide} isRunning={false} disabled={false} />
        <WideButton label="Submit" {...wide} isRunning disabled />
        <WideButton label="Submit" {...wide} isRunning={false} disabled />
      </Sample>
      <Sample name="Text" style={row}>
        <ButtonText text="Skip" handleChange={press} />
        <ButtonText text="Learn more" color={COLORS.royalBlue} handleChange={press} />
      </Sample>
    </>
  );
}
