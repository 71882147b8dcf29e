import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, View } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { Menu, MenuOption } from '../../ui/Menu';
import { ToolButton } from '../../ui/ToolButton';
import { DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { MealList } from '../frame/MealList';
import { editOf, type MealEdit } from '../frame/mealEdit';
import type { FoodTimeline, MealType, TrackedMeal } from '../records';

interface Props {
  foodTimeline: FoodTimeline<TrackedMeal> | undefined;
  openBottomSheet: (type: MealType) => void;
  editMealFx: (edit: MealEdit) => void;
  deletedBottomSheetHandler: (meal: TrackedMeal) => void;
}

/** What the client has eaten on a day, to be added to and changed. */
export const AddNewMeals = ({
  foodTimeline,
  openBottomSheet,
  editMealFx,
  deletedBottomSheetHandler,
}: Props) => (
  <MealList foodTimeline={foodTimeline} hasStars onAdd={openBottomSheet}>
    {(meal) => (
      <Menu
        trigger={({ open }) => (
          <ToolButton label={`Options of ${meal.name}`} onPress={open}>
            <Ionicons name="ellipsis-vertical" size={18} color={PALETTE.gray[600]} />
          </ToolButton>
        )}
      >
        <MenuOption onSelect={() => editMealFx(editOf(meal))}>
          <Choice icon="edit" text="Edit" />
        </MenuOption>
        <MenuOption onSelect={() => deletedBottomSheetHandler(meal)}>
          <Choice icon="delete" text="Delete" color="#d32f2f" />
        </MenuOption>
      </Menu>
    )}
  </MealList>
);

interface ChoiceProps {
  icon: 'edit' | 'delete';
  text: string;
  color?: string;
}

const Choice = ({ icon, text, color = PALETTE.gray[700] }: ChoiceProps) => (
  <View style={styles.choice}>
    <MaterialIcons name={icon} size={18} color={color} />
    <DefaultText size={14}>{text}</DefaultText>
  </View>
);

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
});
