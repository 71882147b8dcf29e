/*
 * Draws the rows of a list that mixes support channels, assistants, rooms and booked services
 * without a chat. Each card turns its record into the props of a `ChatRow` and navigates on a
 * press. The two room cards also take the room's newest message through `newsOf` and, given a
 * service, hang a notice about its order under the row. That notice is worked out by `orderNotice`
 * and kept current by a clock.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { safeParse } from '../../core/flow/json';
import type {
  ActiveService,
  AiService,
  ChatMessage,
  ChatRoom,
  ChatUser,
  SupportChannel,
} from '../../core/store';
import { ItalicText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { useClock } from '../../ui/useClock';
import { Avatar } from '../Avatar';
import { plainText } from '../assistant/records';
import { ChatRow } from './ChatRow';
import { newsOf } from './MessageLine';
import { orderNotice } from './orderNotice';

/**
 * The order notice is indented by this size, too, so picture and notice move together when it
 * changes.
 */
const PICTURE = 60;

/**
 * A channel with a service id opens support for that service. Without one, or with 0, it opens the
 * support for the app itself.
 */
export const SupportChannelCard = memo(({ channel }: { channel: SupportChannel }) => {
  const navigation = useNavigation();
  return (
    <ChatRow
      picture={<Avatar of="support" uri={channel.image} size={PICTURE} />}
      tag={channel.service_name}
      line="Need help?"
      onPress={() =>
        navigation.navigate(
          'Support',
          channel.service_id ? { service_id: channel.service_id } : { app_specific: true },
        )
      }
    />
  );
});

export const AiAssistantExpertCard = memo(({ assistant }: { assistant: AiService }) => {
  const navigation = useNavigation();
  const { service_name, display_name, default_img, created_at } = assistant;
  // The names fall back with `||`, so an empty string gets the default name just as null does.
  return (
    <ChatRow
      picture={<Avatar of="assistant" uri={default_img} size={PICTURE} />}
      title={service_name || 'Quelmo AI'}
      tag={`(${display_name || 'Quelmo AI'})`}
      line={lastWordsOf(assistant)}
      time={created_at}
      onPress={() => navigation.navigate('AiAssistant', { serviceId: assistant.id })}
    />
  );
});

/**
 * The line under an assistant's name. The last message is stored as JSON text with the words in
 * `message`: '{"message":"Hi"}' gives "Hi" by way of `plainText`. A missing or blank one gives the
 * tagline, but one that holds no text in `message` gives an empty line, not the tagline.
 */
function lastWordsOf({ last_message, tagline = '' }: AiService): string {
  if (!last_message?.trim()) return tagline;
  // JSON text may be a plain `null`, and taking `message` out of null would throw, hence the empty
  // object.
  const { message } = (safeParse(last_message) ?? {}) as { message?: unknown };
  return typeof message === 'string' ? plainText(message) : '';
}

interface RoomProps {
  room: ChatRoom;
  message?: ChatMessage;
  /**
   * Without it the row shows no order notice.
   */
  service?: ActiveService;
}

/** `person` is the one whom the user talks to in the room. */
export const ExpertsRoomCard = memo(
  ({ room, message, service, person }: RoomProps & { person?: ChatUser }) => {
    const navigation = useNavigation();
    // The news is spread first, so the props written after it win over any of the same name. The
    // room's own name stands in when the person is unknown or has an empty name. This screen takes
    // `room_id`, while the group screen takes `roomId`.
    return (
      <ChatRow
        {...newsOf(room, message, COLORS.blueDark)}
        picture={<Avatar uri={person?.img} size={PICTURE} isOnline={person?.isOnline} />}
        title={person?.user_name || room.room_name}
        tag={service?.service_display_name}
        onPress={() => navigation.navigate('ChatBox', { room_id: room.room_id })}
      >
        {service && <OrderStatusNotice {...service} />}
      </ChatRow>
    );
  },
);

export const ExpertsGroupCard = memo(({ room, message, service }: RoomProps) => {
  const navigation = useNavigation();
  return (
    <ChatRow
      {...newsOf(room, message, COLORS.blueDark)}
      picture={<Avatar of="group" uri={room.img} size={PICTURE} />}
      title={room.room_name}
      tag="Group"
      onPress={() => navigation.navigate('GroupChatBox', { roomId: room.room_id })}
    >
      {service && <OrderStatusNotice {...service} />}
    </ChatRow>
  );
});

/** A booked service that no chat is open for yet. */
export const ExpertsServiceCard = memo(
  ({ service, hasPreferences }: { service: ActiveService; hasPreferences: boolean }) => {
    const navigation = useNavigation();
    const { service_id, service_img, service_name, tagline } = service;
    // `hasPreferences` decides two things that must agree: whether "Get Started" is shown, and
    // whether a press leads to the form or straight to the list.
    return (
      <ChatRow
        picture={<Avatar uri={service_img} size={PICTURE} />}
        tag={service_name ? `(${service_name})` : undefined}
        line={
          <View style={styles.line}>
            <Ionicons name="information-circle-outline" size={14} color={PALETTE.green[700]} />
            <ItalicText
              size={12}
              color={PALETTE.green[700]}
              numberOfLines={1}
              style={styles.shrink}
            >
              {tagline || 'Connect with an expert'}
            </ItalicText>
          </View>
        }
        end={
          hasPreferences ? undefined : (
            <View style={styles.line}>
              <ItalicText size={13} color={COLORS.blueDark}>
                Get Started
              </ItalicText>
              <MaterialIcons name="chevron-right" size={20} color={COLORS.blueDark} />
            </View>
          )
        }
        onPress={() =>
          navigation.navigate(hasPreferences ? 'SwitchList' : 'PreferenceForm', { service_id })
        }
      />
    );
  },
);

/** Warns of an order that has ended, or soon will. */
function OrderStatusNotice(order: Pick<ActiveService, 'active' | 'plan_end'>) {
  // A plan may end while its card is on show.
  useClock(() => orderNotice(order)?.text);
  // The clock above gets only the text, because `orderNotice` builds a new object on every call
  // while equal texts compare equal. A plan that ends in 36 hours reads "1 day", as days are
  // rounded down; one without an end date gives no notice.
  const notice = orderNotice(order);
  // This return must stay below `useClock`, since hooks have to run in the same order on every
  // render.
  if (!notice) return null;
  // Red covers both an inactive order and an expired one; orange means that the plan still runs.
  const color = notice.isOver ? PALETTE.red[600] : PALETTE.orange[700];
  return (
    <View style={[styles.line, styles.notice]}>
      <Ionicons
        name={notice.isOver ? 'information-circle-outline' : 'warning-outline'}
        size={14}
        color={color}
      />
      <ItalicText size={12} color={color}>
        {notice.text}
      </ItalicText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  shrink: { flexShrink: 1 },
  notice: { marginTop: SPACE.xs, marginLeft: PICTURE + SPACE.md },
});
