/*
 * Lets an expert pick a ready-made answer and send it to the room. One query loads the answers for
 * the room's service, and grouping turns them into categories. The chosen category is the state
 * that decides which of two lists is shown, and going back first clears it before it leaves the
 * screen. Sending hands the stored message over unchanged and closes the screen, while a preview
 * opens the place that the message links to.
 */
import Feather from '@expo/vector-icons/Feather';
import { useQuery } from '@tanstack/react-query';
import { useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { openAddress } from '../../core/links/openAddress';
import { fromOutside, openFromOutside } from '../../core/navigation/navigationRef';
import { useParams } from '../../core/navigation/useParams';
import { ButtonIcon } from '../../ui/buttons';
import { Spinner } from '../../ui/loaders';
import { NoRows } from '../../ui/NoRows';
import { Page } from '../../ui/Page';
import { Press } from '../../ui/Press';
import { showFailure } from '../../ui/snackbar';
import { BoldText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { useBackLayer, useOnOpenRoute } from '../../ui/useBackLayer';
import { useGoBack } from '../../ui/useGoBack';
import { canSend } from '../canSend';
import { sendSystemMessage } from '../delivery/sendMessage';
import { type CannedResponse, fetchCanned } from './api';
import { groupCanned, linkOf, styleOf } from './categories';

/** Ready-made answers for the room's service: first their categories, then those of one. */
export function CannedResponses() {
  const { room } = useParams<'CannedResponses'>();
  // A room without a service asks for the answers of service 0.
  const { room_id, service_id = 0 } = room;
  const goBack = useGoBack();
  // Undefined stands for the list of categories.
  const [chosen, setChosen] = useState<string>();
  const isOnTop = useOnOpenRoute();
  // Back is caught just while a category is open and this screen is the one in front. A preview
  // may put another screen on top, and a back press there must not close the category underneath.
  useBackLayer(chosen !== undefined && isOnTop ? () => setChosen(undefined) : undefined);

  // The answers are cached by service, so rooms with the same service share them. With an endless
  // stale time, opening the screen again does not by itself ask the server while they are still
  // cached.
  const { data, error, isFetching } = useQuery({
    queryKey: ['CannedResponses', service_id],
    queryFn: () => fetchCanned(service_id),
    staleTime: Number.POSITIVE_INFINITY,
  });
  // Depends on the data itself, since the fallback array is a new one on each render and would
  // defeat the memo.
  const categories = useMemo(() => groupCanned(data ?? []), [data]);
  // Undefined when nothing is chosen, and also when the chosen category is not among the loaded
  // ones. Either way the categories are shown.
  const entries = categories.find(({ category }) => category === chosen)?.entries;

  // Two presses may come before the screen has closed.
  const isSent = useRef(false);
  // The guard is a ref because a state change would be seen after the next render, too late for a
  // second press. It is set once the checks have passed, so a press that failed for want of a
  // message or a connection can be repeated.
  const send = ({ message }: CannedResponse) => {
    if (isSent.current) return;
    if (!message) return showFailure('Something went wrong');
    // The user has been told by then, so nothing more is shown here.
    if (!canSend()) return;
    isSent.current = true;
    sendSystemMessage(room_id, message);
    goBack();
  };

  // The two lists have keys of their own, so React builds a new one on a switch and the scroll
  // position of one does not carry over to the other. The note about an empty list waits for data,
  // as an error or a running request does not mean that there are no answers.
  return (
    <Page
      handleGoBack={chosen === undefined ? undefined : () => setChosen(undefined)}
      title={
        <BoldText
          allowFontScaling={false}
          size={20}
          numberOfLines={1}
          accessibilityRole="header"
          style={styles.fill}
        >
          {chosen ?? 'Canned Responses'}
        </BoldText>
      }
    >
      {error && (
        <BoldText size={15} color={PALETTE.red[600]} accessibilityRole="alert" style={styles.error}>
          {messageOf(error)}
        </BoldText>
      )}
      {isFetching && <Spinner size="large" style={styles.loading} />}
      {entries ? (
        <FlatList
          key="responses"
          data={entries}
          keyExtractor={({ id }) => String(id)}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => <ResponseCard response={item} onSend={() => send(item)} />}
        />
      ) : (
        <FlatList
          key="categories"
          data={categories}
          keyExtractor={({ category }) => category}
          contentContainerStyle={styles.list}
          ListEmptyComponent={
            data ? <NoRows text="There are no canned responses for this service" /> : undefined
          }
          renderItem={({ item: { category } }) => (
            <CategoryCard category={category} onPress={() => setChosen(category)} />
          )}
        />
      )}
    </Page>
  );
}

function CategoryCard({ category, onPress }: { category: string; onPress: () => void }) {
  // One hue gives both shades: 100 for the square and 600 for the icon on it.
  const { icon, hue } = styleOf(category);
  return (
    <Press onPress={onPress} style={styles.card}>
      <View style={[styles.square, { backgroundColor: PALETTE[hue][100] }]}>
        <Feather name={icon} size={22} color={PALETTE[hue][600]} />
      </View>
      <BoldText allowFontScaling={false} size={15} style={styles.fill}>
        {category}
      </BoldText>
      <Feather name="chevron-right" size={22} color={COLORS.textColorLight} />
    </Press>
  );
}

/**
 * Previewing and sending are separate presses. Without a link the eye is left out and the name
 * does nothing.
 */
function ResponseCard({ response, onSend }: { response: CannedResponse; onSend: () => void }) {
  const node = linkOf(response);
  // Most of these screens are for clients, and experts cannot open them.
  const link =
    node?.screenName && !fromOutside(node.screenName, node.screenParams) ? undefined : node;
  // A screen goes before an address when the node has both. A node whose screen cannot be opened
  // has been dropped as a whole above, so its address is not tried instead.
  const preview = async () => {
    if (link?.screenName) openFromOutside(link.screenName, link.screenParams);
    else if (!(await openAddress(link?.url))) showFailure('Cannot open URL');
  };
  return (
    <View style={[styles.card, styles.response]}>
      <Press
        // Screen readers have the eye, which does the same.
        accessible={false}
        onPress={link && (() => void preview())}
        style={styles.name}
      >
        <BoldText allowFontScaling={false} size={15}>
          {response.name}
        </BoldText>
      </Press>
      {link && (
        <ButtonIcon
          accessibilityLabel={`Preview ${response.name}`}
          icon={<Feather name="eye" size={22} color={PALETTE.gray[500]} />}
          handleChange={() => void preview()}
        />
      )}
      <ButtonIcon
        accessibilityLabel={`Send ${response.name}`}
        icon={<Feather name="send" size={22} color={COLORS.blueDark} />}
        handleChange={onSend}
      />
    </View>
  );
}

/**
 * In the card of a response, the response style has to follow the card style in the array: its
 * zero paddings must win, and the name then brings the same paddings back inside the pressable
 * area.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  error: {
    margin: SPACE.lg,
    marginBottom: 0,
    padding: SPACE.lg,
    borderRadius: RADIUS.md,
    backgroundColor: PALETTE.red[100],
  },
  loading: { marginTop: SPACE.xl },
  list: { padding: SPACE.lg, gap: SPACE.md },
  card: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.md,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  // The name can be pressed up to the card's edge.
  response: { paddingLeft: 0, paddingVertical: 0 },
  name: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingLeft: SPACE.lg,
    paddingVertical: SPACE.md,
  },
  square: {
    width: 44,
    height: 44,
    borderRadius: RADIUS.md,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
