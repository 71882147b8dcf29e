import { StyleSheet, View } from 'react-native';
import { ChoicePop } from './MenuPop';

interface Props {
  services: { id: number; name: string }[];
  /** 0 stands for all services. */
  chosen: number;
  onChoose: (serviceId: number) => void;
}

const ALL = { label: 'All', value: 0 };

/** Narrows a screen to one service, at the end of its `TitleBar`. */
export const ServiceMenu = ({ services, chosen, onChoose }: Props) => (
  <View style={styles.menu}>
    <ChoicePop
      options={[ALL, ...services.map(({ id, name }) => ({ label: name, value: id }))]}
      value={chosen}
      onChange={onChoose}
    />
  </View>
);

const styles = StyleSheet.create({ menu: { maxWidth: '50%' } });
