/*
 * Shows a strip with a spinner while the chat socket is not connected, and nothing once it is. The
 * socket holds the state: its connect and disconnect events make React read socket.connected
 * again. The component also starts the keeping of the connection, so it has to stay mounted even
 * while it shows nothing.
 */
import { useEffect, useSyncExternalStore } from 'react';
import { ActivityIndicator, LayoutAnimation, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Small } from '../ui/text';
import { COLORS, SPACE } from '../ui/theme';
import { toggleAnimation } from '../ui/toggleAnimation';
import { keepConnected } from './socket/SocketClient';
import { socket } from './socket/socket';

/** Keeps the chat connected while the app is in front, and says so when it is not. */
export function WSConnectStatus() {
  const isConnected = useSyncExternalStore(subscribe, () => socket.connected);
  const { top } = useSafeAreaInsets();

  // Stands before the early return, so it also runs while connected. What keepConnected returns
  // serves as the cleanup on unmounting.
  useEffect(keepConnected, []);

  if (isConnected) return null;
  return (
    <View style={[styles.strip, { top }]} accessibilityLiveRegion="polite">
      <Small color="white" poppins>
        Trying to reconnect
      </Small>
      <ActivityIndicator size={12} color="white" />
    </View>
  );
}

/**
 * Kept outside the component so that it stays the same function; a new one at each render would
 * make React subscribe anew.
 */
function subscribe(read: () => void) {
  const animate = () => {
    // Must come before read, since it applies to the next change of layout, which read brings
    // about.
    LayoutAnimation.configureNext(toggleAnimation);
    read();
  };
  socket.on('connect', animate);
  socket.on('disconnect', animate);
  return () => {
    socket.off('connect', animate);
    socket.off('disconnect', animate);
  };
}

const styles = StyleSheet.create({
  strip: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    paddingVertical: 3,
    backgroundColor: COLORS.blueDark,
  },
});
