/*
 * Lists the meals of a day with a menu on each, and leaves the adding, editing and deleting to the
 * callbacks it is given.
 */
import { MealList } from '../frame/MealList';
import { MealMenu } from '../frame/MealMenu';
import { editOf, type MealEdit } from '../frame/mealEdit';
import type { FoodTimeline, MealType, TrackedMeal } from '../records';

interface Props {
  /**
   * This and isLoading reach MealList untouched through the rest props, so a field added here goes
   * there too unless it is taken out by name.
   */
  foodTimeline: FoodTimeline<TrackedMeal> | undefined;
  isLoading: boolean;
  openBottomSheet: (type: MealType) => void;
  editMealFx: (edit: MealEdit) => void;
  deletedBottomSheetHandler: (meal: TrackedMeal) => void;
}

/** What the client has eaten on a day, to be added to and changed. */
export const AddNewMeals = ({
  openBottomSheet,
  editMealFx,
  deletedBottomSheetHandler,
  ...day
}: Props) => (
  <MealList {...day} hasStars onAdd={openBottomSheet}>
    {(meal) => (
      <MealMenu
        name={meal.name}
        choices={[
          { icon: 'edit', text: 'Edit', onSelect: () => editMealFx(editOf(meal)) },
          {
            icon: 'delete',
            text: 'Delete',
            color: '#d32f2f',
            onSelect: () => deletedBottomSheetHandler(meal),
          },
        ]}
      />
    )}
  </MealList>
);
