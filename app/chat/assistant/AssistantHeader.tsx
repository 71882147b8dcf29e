/*
 * Shows the selected assistant's picture and two names above the conversation, taken from the
 * shared context.
 */
import { memo, useContext } from 'react';
import { BoldText, Small } from '../../ui/text';
import { PALETTE } from '../../ui/theme';
import { RoomHeader } from '../room/RoomHeader';
import { AssistantChatContext } from './AssistantChatContext';

export const AssistantHeader = memo(() => {
  const { selectedService } = useContext(AssistantChatContext);
  // Both names have a fallback, but not alike: an empty `service_name` is replaced too, while an
  // empty `display_name` stays empty.
  const { service_name, display_name, default_img } = selectedService ?? {};
  return (
    <RoomHeader of="assistant" picture={default_img}>
      <BoldText size={15} accessibilityRole="header" numberOfLines={1}>
        {service_name || 'Quelmo AI'}
      </BoldText>
      <Small poppins color={PALETTE.gray[500]} numberOfLines={1}>
        {display_name ?? 'Assistant'}
      </Small>
    </RoomHeader>
  );
});
