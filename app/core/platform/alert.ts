import { Alert } from 'react-native';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}
/** The system's alert; without buttons it has one that closes it. */
export const alert: (title: string, text?: string, buttons?: AlertButton[]) => void = (...args) =>
  Alert.alert(...args);
