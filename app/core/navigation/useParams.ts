import { useRoute } from '@react-navigation/native';
import type { RouteName } from './route';

const none = {};

/** What the screen of this route was opened with: `const { roomId } = useParams<'ChatProfile'>()`. */
export const useParams = <Name extends RouteName>() =>
  (useRoute().params ?? none) as NonNullable<ReactNavigation.RootParamList[Name]>;
