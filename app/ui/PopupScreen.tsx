import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { BottomSheet, type BottomSheetProps, type SnapPoint } from './BottomSheet';
import { FILL } from './theme';
import { useWayBack } from './useGoBack';

export interface PopupScreenProps extends Pick<BottomSheetProps, 'children' | 'snapPoints'> {
  /** The same while the phone lies on its side. */
  landscapeSnapPoints?: SnapPoint[];
  /** Whether dragging the content moves the sheet. */
  enableContentPanningGesture?: boolean;
  /** As high as the content, in place of snap points. */
  enableDynamicSizing?: boolean;
  maxDynamicContentSize?: number;
  /** False while the user has to answer: neither a drag, a tap beside it nor the sheet's back key closes. */
  closable?: boolean;
}

/** A whole route that shows a sheet at the bottom. Its route says `as: 'sheet'`, or `'popup'` without a slide. */
export function PopupScreen({
  children,
  snapPoints,
  landscapeSnapPoints = ['100%'],
  enableContentPanningGesture,
  enableDynamicSizing,
  maxDynamicContentSize,
  closable = true,
}: PopupScreenProps) {
  const navigation = useNavigation();
  const goBack = useWayBack();
  const [isOpen, setOpen] = useState(true);
  const { width, height } = useWindowDimensions();
  const leave = () => {
    // The content may have left by itself while the sheet was closing.
    if (!navigation.isFocused()) return;
    goBack();
    // It stays where the app closed instead, or where something holds it: unseen, it would take all touches.
    if (navigation.isFocused()) setOpen(true);
  };
  return (
    // What the route draws after the sheet, such as a loader, lies over it.
    <View style={FILL}>
      <BottomSheet
        isOpen={isOpen}
        onClose={closable ? () => setOpen(false) : undefined}
        onGone={leave}
        snapPoints={enableDynamicSizing ? [0] : height > width ? snapPoints : landscapeSnapPoints}
        maxHeight={maxDynamicContentSize}
        dragsByContent={enableContentPanningGesture}
      >
        {children}
      </BottomSheet>
    </View>
  );
}
