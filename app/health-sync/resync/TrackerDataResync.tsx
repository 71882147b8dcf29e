/*
 * Shows the dialog for sending a range of days again. It loads the sync info of the data type
 * named in the route and hands it to ResyncForm, which does the actual work. While the info is
 * loading, the same heading stands above a spinner, and a failure offers another try. Cancel lies
 * outside the loaded part, so it can be pressed in each of these states.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useParams } from '../../core/navigation/useParams';
import { Dialog } from '../../ui/Dialog';
import { Disc } from '../../ui/Disc';
import { FormButton } from '../../ui/FormButton';
import { Loaded } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { useGoBack } from '../../ui/useGoBack';
import { popup } from '../popup';
import { useHealthDataInfo } from '../queries';
import { ResyncForm } from './ResyncForm';

/** Reads some days of the phone's data again, and sends them. */
export function TrackerDataResync() {
  const { data_type } = useParams<'TrackerDataResync'>();
  // The form cannot be drawn without this info: created_at sets the earliest day that can be
  // picked, and tracker_app decides on Android whether a source app must be chosen first.
  const info = useHealthDataInfo(data_type);
  const goBack = useGoBack();
  return (
    <Dialog style={popup.box}>
      <Loaded
        query={info}
        waiting={
          <Head text="Please give us the range from which you want to refetch the data">
            <Spinner size={40} style={styles.spinner} />
          </Head>
        }
        failed={(_, retry) => (
          <>
            <BoldText size={16} color={PALETTE.red[600]} accessibilityRole="alert">
              Something went wrong
            </BoldText>
            <FormButton label="Try again" onPress={retry} style={styles.wide} />
          </>
        )}
      >
        {(sync) => (
          <Head text="Please give us the range from which you want to resync the data">
            <ResyncForm type={data_type} sync={sync} />
          </Head>
        )}
      </Loaded>
      <FormButton isOutlined label="Cancel" onPress={goBack} style={styles.wide} />
    </Dialog>
  );
}

/**
 * Shared by the waiting and the loaded state, so that icon and title stay in place when the
 * spinner gives way to the form.
 */
const Head = ({ text, children }: { text: string; children: ReactNode }) => (
  <>
    <Disc size={56}>
      <Feather name="refresh-cw" size={26} color="white" />
    </Disc>
    <BoldText size={18} accessibilityRole="header">
      Resync data
    </BoldText>
    <DefaultText size={13} color={PALETTE.gray[500]} style={popup.title}>
      {text}
    </DefaultText>
    {children}
  </>
);

const styles = StyleSheet.create({
  spinner: { margin: SPACE.xl },
  wide: { alignSelf: 'stretch' },
});
