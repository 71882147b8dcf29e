/*
 * Serves the meal tracker: what people eat, what is planned for them, their own foods, the
 * pictures, and the analysis of a meal photo. The data lives in the diet that dietOf returns, and
 * the handlers change it in place. The same helpers serve a person's own routes and those of an
 * expert; they take the id of the person whose diet is meant. For an expert's routes that id comes
 * from clientOf, which must run first, since it refuses anybody who is not a client. Reads build
 * fresh records from the stored portions each time.
 */
import { join } from 'node:path';
import type { AnalyzedItem, CustomFood, FoodHit, Vitals } from '../../app/diet/records';
import { type Api, done } from '../api.ts';
import { isOver } from '../care/order.ts';
import { clientsOf, plansOf } from '../care/orders.ts';
import { NUTRITION } from '../care/services.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { type Check, filled, listOf, number, oneOf, record, text } from '../shape.ts';
import type { World } from '../world.ts';
import { plate } from './foodPictures.ts';
import { CATALOGUE, type Food, findFoods } from './foods.ts';
import { dayRecord, dietOf, foodsOf, planRecord, portionOf, TYPES } from './mealDiary.ts';
import { found } from './pictures.ts';
import { formOf } from './uploads.ts';

const FOOD = '/meal-tracker/food';
const APP_PICTURES = join(import.meta.dirname, '..', '..', 'app', 'images', 'diet');

/**
 * Days are kept and compared as text, so the form has to be exact: "2031-03-05" passes, "2031-3-5"
 * does not.
 */
const day: Check<string> = (v): v is string => text(v) && /^\d{4}-\d\d-\d\d$/.test(v);
const positive: Check<number> = (v): v is number => number(v) && v > 0;
/**
 * Only the words that byType groups by are let in; a meal of another type would count in the day's
 * total but show in no group.
 */
const type = oneOf(...Object.values(TYPES));
const meal = {
  food_id: number,
  name: filled,
  serving_id: number,
  quantity: positive,
  type_id: type,
  date: day,
};
const mealList = listOf(record(meal));
/**
 * Taken from portionOf itself, so that a new field there is asked for here as well.
 */
type Sent = Parameters<typeof portionOf>[2] & { date: string };

/** A figure as somebody has typed it, or the 0 that stands for none. */
const figure: Check<string | number> = (v): v is string | number =>
  (text(v) || number(v)) && Number(v) >= 0;
/**
 * Figures may arrive as text, so describe converts them before it reckons. A weight of 0 passes
 * this check and is refused there.
 */
const custom = {
  name: filled,
  calories: figure,
  fat: figure,
  protein: figure,
  carbs: figure,
  fiber: figure,
  serving: filled,
  weight: figure,
};
const vitals = {
  weight: positive,
  height: positive,
  age: positive,
  // Older records hold other words, which come back as they are.
  sex: filled,
  activity: filled,
};

const hits = (foods: Food[]): FoodHit[] => foods.map(({ id, name }) => ({ id, name }));

/**
 * portionOf throws on an unknown food or serving before anything is pushed.
 */
function eat(world: World, person: number, sent: Sent, byDietitian = false): void {
  const eaten = { ...portionOf(world, person, sent), day: sent.date, byDietitian };
  dietOf(world, person).eaten.push(eaten);
}

/** What somebody eats most, and had last among equals. */
function frequent(world: World, person: number): FoodHit[] {
  // Counts by the food object itself, which works because every portion points to the one shared
  // Food. Each entry counts once, whatever its quantity: three servings in one entry are still one
  // time.
  const times = new Map<Food, number>();
  for (const { food } of dietOf(world, person).eaten) times.set(food, (times.get(food) ?? 0) + 1);
  return hits([...times.keys()].sort((a, b) => (times.get(b) ?? 0) - (times.get(a) ?? 0))).slice(
    0,
    12,
  );
}

function details(world: World, person: number, id: string) {
  const food = foodsOf(world, person).find((one) => one.id === Number(id));
  if (!food) throw refuse(404, 'This food does not exist');
  return { details: food.details, servings: food.servings };
}

/** Figures are typed for a serving, and kept per 100 g. */
function describe(world: World, person: number, sent: CustomFood): FoodHit {
  const weight = Number(sent.weight);
  // The weight is the divisor in the next step, so 0 has to be stopped here.
  if (weight < 1) throw refuse(400, 'A serving has a weight');
  // 30 kcal typed for a serving of 50 g are kept as 60 per 100 g. Reading it back for one serving
  // gives 60 * 50 / 100 = 30, the figure that was typed.
  const per100 = (value: string | number) => (Number(value) / weight) * 100;
  // The food's only serving gets its id from this one: food 57 has serving 570.
  const id = world.nextId();
  dietOf(world, person).own.unshift({
    id,
    name: sent.name.trim(),
    look: 'own',
    details: {
      calories: per100(sent.calories),
      protein: per100(sent.protein),
      fat: per100(sent.fat),
      carbs: per100(sent.carbs),
      fiber: per100(sent.fiber),
    },
    servings: [{ id: id * 10, description: sent.serving.trim(), weight }],
  });
  return { id, name: sent.name.trim() };
}

/** Takes an entry away, and tells whether it was there. */
function drop(list: { id: number }[], id: string): boolean {
  const index = list.findIndex((one) => one.id === Number(id));
  // Without the test, an index of -1 would make splice take away the last entry.
  if (index >= 0) list.splice(index, 1);
  return index >= 0;
}

/** What a photo shows can't be told here: it is a meal that suits the time of day. */
const SEEN: Record<string, [title: string, ...foods: string[]] | undefined> = {
  Breakfast: ['Oats with fruit', 'Porridge with milk', 'Banana', 'Almonds'],
  Lunch: ['Dal with rice', 'Basmati rice', 'Dal tadka', 'Kachumber'],
  Dinner: ['Salmon with vegetables', 'Grilled salmon', 'Boiled potatoes', 'Green beans'],
};

type SeenItem = AnalyzedItem & { food_id: number; serving_id: number };
/**
 * The items come in the order of the catalogue, not in that of the names. A name that the
 * catalogue lacks is left out silently, and so is a food without a serving. The nutrients go out
 * as they are kept, per 100 g, next to the weight of the serving.
 */
function seenItems(foods: string[]): SeenItem[] {
  return CATALOGUE.filter(({ name }) => foods.includes(name)).flatMap(
    ({ id, name, details, servings: [serving] }) =>
      serving
        ? {
            ...{ food_id: id, serving_id: serving.id, name, quantity: 1 },
            ...{ serving: serving.description, weight: serving.weight, ...details },
          }
        : [],
  );
}
/**
 * Has the fields that seenItems sends out, and a date. Only the ids, the quantity and the date end
 * up in the diary; calories and nutrients are worked out again from the stored food.
 */
const seenItem = {
  ...{ food_id: number, serving_id: number, name: filled, quantity: positive, serving: filled },
  ...{ weight: positive, calories: number, protein: number, fat: number, carbs: number },
  ...{ fiber: number, date: day },
};

/** The client's own half, then what a dietitian does for one client. */
export function meals(api: Api): void {
  api.on(`GET ${FOOD}/trackedmeals/:day`, ({ me, world, params }) =>
    dayRecord(world, me.id, params.day),
  );
  api.on(`GET ${FOOD}/get-vitals`, ({ me, world }): Vitals[] => vitalsOf(world, me.id));
  api.on(`POST ${FOOD}/user-vitals`, vitals, ({ me, world, body }) => {
    // Replaces the vitals as a whole, so nothing of the earlier ones remains.
    dietOf(world, me.id).vitals = body;
    return done;
  });
  api.on(`DELETE ${FOOD}/deleteMeal/:id`, ({ me, world, params }) => ({
    status: drop(dietOf(world, me.id).eaten, params.id) ? 1 : 0,
  }));
  const update = { mealID: number, serving: number, quantity: positive };
  api.on(`PATCH ${FOOD}/updateMeal/`, update, ({ me, world, body }) => {
    // The request names only the meal, not whose it is. A provider may therefore mean an entry of
    // their own or of any client; for everybody else the search ends with their own diet.
    const theirs = me.role === 'provider' ? clientsOf(world, me.id) : [];
    const meal = [me.id, ...theirs.map(({ order }) => order.client_id)]
      .flatMap((id) => dietOf(world, id).eaten)
      .find(({ id }) => id === body.mealID);
    // The number sent is the id of a serving and must belong to the food of this meal. If the meal
    // or the serving is not found, the reply is status 0 and nothing changes.
    const serving = meal?.food.servings.find(({ id }) => id === body.serving);
    if (!meal || !serving) return { status: 0 };
    Object.assign(meal, { serving, quantity: body.quantity });
    return { status: 1 };
  });

  api.on(`GET ${FOOD}/frequentMeals/`, ({ me, world }) => frequent(world, me.id));
  api.on(`GET ${FOOD}/search/:text`, ({ me, world, params }) =>
    hits(findFoods(foodsOf(world, me.id), params.text)),
  );
  api.on(`GET ${FOOD}/fooddetails/:id`, ({ me, world, params }) =>
    details(world, me.id, params.id),
  );
  api.on(`POST ${FOOD}/insertcustommeal/`, custom, ({ me, world, body }) =>
    describe(world, me.id, body),
  );
  api.on(`POST ${FOOD}/insertTrackedMeals/`, mealList, ({ me, world, body }) => {
    for (const sent of body) eat(world, me.id, sent);
    return done;
  });
  api.on(`POST ${FOOD}/trackedmeals/singleinsert`, meal, ({ me, world, body }) => {
    eat(world, me.id, body);
    return done;
  });

  api.on(`GET ${FOOD}/check-user-plan`, ({ me, world }) => ({
    planActive: plansOf(world, me.id).some(
      ({ service_id, order }) => service_id === NUTRITION && order.active && !isOver(order),
    ),
  }));
  api.on(`GET ${FOOD}/plannedMeals/`, ({ me, world }) => planRecord(world, me.id));

  // The app has always asked for this one with two slashes.
  api.on(`GET ${FOOD}//meal-image-serp/:name`, ({ params, request }) => {
    const food = CATALOGUE.find(({ name }) => name === params.name);
    // The reply is the bare address as text, built on the address of the request so that it points
    // to the same host. An unknown name gives an empty text, not an error.
    return new Response(food ? new URL(`/static/foods/${food.id}.svg`, request.url).href : '');
  });
  api.open('GET /static/foods/:file', ({ params }) => {
    // parseInt stops at the dot, so "12.svg" gives 12. An id that is not in the catalogue, such as
    // that of somebody's own food, gets the look "own".
    const id = Number.parseInt(params.file, 10);
    const look = CATALOGUE.find((food) => food.id === id)?.look ?? 'own';
    // The remainder gives foods of the same look a number from 0 to 6: food 45 gets 3.
    return new Response(plate(look, id % 7), { headers: { 'content-type': 'image/svg+xml' } });
  });

  for (const file of ['banner1.png', 'banner2.png', 'nodietPlan.jpg', 'customMeal.png']) {
    // Drops the ending, so "nodietPlan.jpg" is looked up as "nodietPlan".
    const [drawn = ''] = file.split('.');
    api.open(`GET /static/images/${file}`, () => found(drawn, APP_PICTURES));
  }

  api.on('POST /user/tracker/diet-planner/analyze-meal', async ({ request }) => {
    const form = await formOf(request);
    const image = form.get('image');
    // A form field can also be missing or plain text, so the kind is tested before the type is
    // read.
    if (!(image instanceof File) || !image.type.startsWith('image/')) {
      throw refuse(400, 'A photo of the meal is needed');
    }
    // The first text is the title, the rest are names of foods. A missing or unknown mealType
    // falls back to the sandwich.
    const [meal_name, ...foods] = SEEN[String(form.get('mealType'))] ?? [
      'Sandwich with salad',
      ...['Cheese sandwich', 'Green salad', 'Orange juice'],
    ];
    return { meal_name, items: seenItems(foods) };
  });
  api.on(
    'POST /user/tracker/diet-planner/save-analyzed-meal',
    { mealType: type, meals: listOf(record(seenItem)) },
    ({ me, world, body }) => {
      // The type is sent once for the whole meal, while each item brings its own date.
      for (const item of body.meals) eat(world, me.id, { ...item, type_id: body.mealType });
      return done;
    },
  );

  ofClients(api);
}

/**
 * The app expects a list here, so missing vitals become an empty one.
 */
const vitalsOf = (world: World, person: number): Vitals[] => {
  const { vitals } = dietOf(world, person);
  return vitals ? [vitals] : [];
};

/** The client of the path, if this expert cares for them. */
function clientOf(world: World, me: Person, client: string): number {
  // Somebody without clients is refused as well, since the search then finds nobody.
  if (!clientsOf(world, me.id).some(({ order }) => order.client_id === Number(client))) {
    throw refuse(403, 'This person is not your client');
  }
  // Returns a number because the diets are kept under numbers; a Map would not find 4 under the
  // text "4".
  return Number(client);
}

/**
 * Each route here passes the client of the path through clientOf before it touches a diet. A new
 * route has to do the same, because dietOf itself asks nobody for permission.
 */
function ofClients(api: Api): void {
  api.on(`GET ${FOOD}/Providertrackedmeals/:day/:client`, ({ me, world, params }) =>
    dayRecord(world, clientOf(world, me, params.client), params.day),
  );
  api.on(`GET ${FOOD}/get-vitals-provider/:client`, ({ me, world, params }) =>
    vitalsOf(world, clientOf(world, me, params.client)),
  );
  api.on(`DELETE ${FOOD}/provider/deleteMeal/:id/:client`, ({ me, world, params }) => {
    // Whether the entry was there is not told: the reply is the same when it had already gone.
    drop(dietOf(world, clientOf(world, me, params.client)).eaten, params.id);
    return done;
  });
  api.on(`DELETE ${FOOD}/provider/deleteDietMeal/:id/:client`, ({ me, world, params }) => {
    drop(dietOf(world, clientOf(world, me, params.client)).planned, params.id);
    return done;
  });
  api.on(`GET ${FOOD}/providerplannedMeals/:client`, ({ me, world, params }) =>
    planRecord(world, clientOf(world, me, params.client)),
  );
  // The body has to carry dietician 1, but the mark in the diary comes from the true that is
  // handed to eat.
  const byDietitian = { ...meal, dietician: oneOf(1) };
  api.on(
    `POST ${FOOD}/provider/trackedmeals/insert/:client`,
    byDietitian,
    ({ me, world, params, body }) => {
      // Foods are looked up among those of the client, so the client's own foods can be used and
      // the expert's own can not.
      eat(world, clientOf(world, me, params.client), body, true);
      return { status: 1 };
    },
  );
  api.on(`GET ${FOOD}/providerfrequentMeals/:client`, ({ me, world, params }) =>
    frequent(world, clientOf(world, me, params.client)),
  );
  api.on(`GET ${FOOD}/providersearch/:text/:client`, ({ me, world, params }) =>
    hits(findFoods(foodsOf(world, clientOf(world, me, params.client)), params.text)),
  );
  api.on(`GET ${FOOD}/providerfooddetails/:id/:client`, ({ me, world, params }) =>
    details(world, clientOf(world, me, params.client), params.id),
  );
  api.on(`POST ${FOOD}/providerinsertcustommeal/:client`, custom, ({ me, world, params, body }) =>
    describe(world, clientOf(world, me, params.client), body),
  );
  api.on(
    `POST ${FOOD}/ProviderInsertDietPlanMeals/:client`,
    mealList,
    ({ me, world, params, body }) => {
      const client = clientOf(world, me, params.client);
      // The whole list is turned into portions before any is stored, so one unknown food leaves
      // the plan as it was. The date of each item is checked but not kept: a plan has no days.
      const planned = body.map((sent) => portionOf(world, client, sent));
      dietOf(world, client).planned.push(...planned);
      return { ok: true };
    },
  );
}
