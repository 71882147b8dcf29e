import { StyleSheet, View } from 'react-native';
import { MenuOption } from './Menu';
import { MenuPop } from './MenuPop';

interface Props {
  services: { id: number; name: string }[];
  /** 0 stands for all services. */
  chosen: number;
  onChoose: (serviceId: number) => void;
}

const ALL = { id: 0, name: 'All' };

/** Narrows a screen to one service, at the end of its `TitleBar`. */
export function ServiceMenu({ services, chosen, onChoose }: Props) {
  // The server also writes ids as text.
  const isChosen = ({ id }: { id: number }) => Number(id) === Number(chosen);
  return (
    <View style={styles.menu}>
      <MenuPop selected={services.find(isChosen)?.name ?? ALL.name}>
        {[ALL, ...services].map((service) => (
          <MenuOption
            key={service.id}
            selected={isChosen(service)}
            onSelect={() => onChoose(service.id)}
          >
            {service.name}
          </MenuOption>
        ))}
      </MenuPop>
    </View>
  );
}

const styles = StyleSheet.create({ menu: { maxWidth: '50%' } });
