/*
 * Renders a gallery of waiting indicators, each one in a `Sample` with fixed props. It holds no
 * state, and nothing ends a wait: the loaders run for as long as the gallery is mounted. Those
 * that lie over a parent get a line of text beneath them, so that their tint can be judged against
 * something.
 */
import { View } from 'react-native';
import { Sample } from '../kit/Sample';
import { IconLoading, IconLoadingCenterView, LoadingIconScreen } from './iconLoaders';
import { BackDropLoader, Dot, FooterLoader, Loader, LoadingFullScreen } from './loaders';
import { DefaultText } from './text';
import { COLORS } from './theme';

/**
 * `LoadingFullScreen` stretches with `flex: 1` and brings no fixed height, so the sample has to
 * give it a room to fill.
 */
const stage = { height: 180, padding: 0 };
const row = { flexDirection: 'row' } as const;
/**
 * One element serves several samples, since React mounts it anew at each place.
 */
const page = <DefaultText style={{ padding: 12 }}>What lies under the loader.</DefaultText>;

export function LoaderKit() {
  // The dots start 200 ms apart, within the 600 ms of one swing, so they are seen at different
  // sizes.
  return (
    <>
      <Sample name="LoadingFullScreen" style={stage}>
        <LoadingFullScreen />
      </Sample>
      <Sample name="LoadingFullScreen with a text" style={stage}>
        <LoadingFullScreen text="Logging in.." />
      </Sample>
      <Sample name="Loader" style={stage}>
        {page}
        <Loader />
      </Sample>
      <Sample name="BackDropLoader" style={stage}>
        {page}
        <BackDropLoader />
      </Sample>
      <Sample name="FooterLoader">
        <FooterLoader />
      </Sample>
      <Sample name="Dot, as the typing indicator" style={row}>
        {[0, 200, 400].map((delay) => (
          <Dot key={delay} delay={delay} color={COLORS.blueDark} />
        ))}
      </Sample>
      <Sample name="IconLoading">
        <IconLoading materialIconClassName="favorite" size={40} color={COLORS.blueLight} />
      </Sample>
      <Sample name="LoadingIconScreen" style={stage}>
        {page}
        <LoadingIconScreen />
      </Sample>
      <Sample name="IconLoadingCenterView" style={stage}>
        <View style={{ height: 180 }}>
          <IconLoadingCenterView />
        </View>
      </Sample>
    </>
  );
}
