/*
 * Shows the app's button components side by side in their various states, for looking at rather
 * than for use. What a sample shows is fixed by its props, and the handlers do nothing, so a
 * button drawn as busy or disabled stays so however often it is tapped.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Sample } from '../kit/Sample';
import { ButtonPair } from './ButtonPair';
import { ButtonIcon, ButtonText } from './buttons';
import { FormButton } from './FormButton';
import { LeadCard } from './LeadCard';
import { Press } from './Press';
import { ToolButton } from './ToolButton';
import { DefaultText } from './text';
import { COLORS, SPACE } from './theme';

/**
 * `as const` keeps 'row' and 'center' as literal types. Widened to `string` they would no longer
 * fit a style prop.
 */
const row = { flexDirection: 'row', alignItems: 'center' } as const;
/**
 * Builds on `row`, so a change there reaches the `Press` samples too. With a single child
 * `space-between` leaves it at the start; a second child would go to the far end.
 */
const line = { ...row, justifyContent: 'space-between', padding: SPACE.lg } as const;
/**
 * One handler for all samples, since the components are shown for their look and their feel under
 * the finger.
 */
const press = () => {};

/**
 * States that are told apart by one prop stand in the same sample, such as the three "Submit"
 * buttons: ready, busy, and disabled without being busy. `FormButton` with `isOnDark` has a sample
 * of its own because the ground colour is set on the `Sample`.
 */
export function ButtonKit() {
  return (
    <>
      <Sample name="ButtonPair: the answers to a question">
        <ButtonPair
          no={{ label: 'Renew plan', onPress: press }}
          yes={{ label: 'Request extension', onPress: press }}
        />
        <ButtonPair
          no={{ label: 'Abbrechen', disabled: true, onPress: press }}
          yes={{ label: 'Löschen', tone: 'danger', isBusy: true, onPress: press }}
        />
      </Sample>
      <Sample name="ButtonIcon: enabled, disabled" style={row}>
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
      <Sample name="ToolButton" style={row}>
        <ToolButton label="Close" onPress={press}>
          <Ionicons name="close" size={24} />
        </ToolButton>
      </Sample>
      <Sample name="Press: a row, one at work, a card" style={{ padding: 0 }}>
        <Press isRow onPress={press} style={line}>
          <DefaultText>Make admin</DefaultText>
        </Press>
        <Press isRow isBusy onPress={press} style={line}>
          <DefaultText>Remove</DefaultText>
        </Press>
        <Press onPress={press} style={[line, { backgroundColor: COLORS.lightGrey }]}>
          <DefaultText>Sleep well</DefaultText>
        </Press>
      </Sample>
      <Sample name="LeadCard">
        <LeadCard
          icon={<Ionicons name="map" size={24} color="white" />}
          tileColor={COLORS.blueLight}
          title="Your pathway"
          text="Small steps for every day"
          onPress={press}
        />
      </Sample>
      <Sample name="FormButton: the lesser of two, and what loses something">
        <FormButton isOutlined label="View profile" onPress={press} />
        <FormButton tone="danger" label="Delete" onPress={press} />
      </Sample>
      <Sample name="FormButton, on a dark ground" style={{ backgroundColor: COLORS.navyBlue }}>
        <FormButton isOnDark label="Add sleep" onPress={press} />
      </Sample>
      <Sample name="FormButton: ready, at work, not yet">
        <FormButton label="Submit" isBusy={false} onPress={press} />
        <FormButton label="Submit" isBusy onPress={press} />
        <FormButton label="Submit" isBusy={false} disabled onPress={press} />
      </Sample>
      <Sample name="ButtonText" style={row}>
        <ButtonText text="Skip" handleChange={press} />
        <ButtonText text="Learn more" handleChange={press} />
      </Sample>
    </>
  );
}
