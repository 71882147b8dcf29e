import type { FoodDetails, FoodHit } from '../../app/diet/records';

/** Figures are per 100 g. */
export interface Food extends FoodDetails, FoodHit {
  details: FoodDetails['details'] & { fiber: number };
  /** What its picture shows. */
  look: string;
}

interface Group {
  look: string;
  /** The usual serving first, each with its grams. */
  servings: [string, number][];
  /** A food a line: its name, then kcal, protein, fat, carbs and fibre. */
  foods: string;
}

const GROUPS: Group[] = [
  {
    look: 'bowl',
    servings: [
      ['1 bowl', 250],
      ['1 cup', 180],
    ],
    foods: `
      Porridge with milk 97 3.9 2.6 14.6 1.6
      Overnight oats with berries 128 4.8 3.6 19.2 3.1
      Muesli with yoghurt 152 5.9 4.1 22.9 2.7
      Granola with milk 178 5.2 6.4 25.1 2.4
      Cornflakes with milk 118 4.1 1.6 22 0.7
      Bran flakes with milk 121 4.9 1.8 20.6 4.2
      Semolina pudding 107 3.6 2.9 16.8 0.4
      Rice pudding 121 3.3 3 20.3 0.3
      Millet porridge 88 2.6 1.1 17 1.2
      Buckwheat porridge 92 3.4 0.6 19.9 2.7
      Chia pudding with mango 134 4 6.6 15.2 6.1
      Smoothie bowl 94 2.2 2.1 17.3 2.8
      Quinoa breakfast bowl 126 4.4 3.2 20.1 2.5
      Vegetable upma 118 3 3.6 18.4 2
      Poha with peanuts 158 3.7 5.4 23.8 1.9
      Congee with chicken 62 4.1 1.3 8.4 0.2`,
  },
  {
    look: 'bread',
    servings: [
      ['1 slice', 40],
      ['2 slices', 80],
    ],
    foods: `
      Wholemeal bread 247 13 3.4 41 7
      White bread 265 9 3.2 49 2.7
      Rye bread 259 8.5 3.3 48 5.8
      Sourdough bread 260 10.2 1.8 51 2.4
      Multigrain bread 265 13.4 4.2 43 7.4
      Raisin bread 274 7.9 4.4 52 4.3
      Corn bread 314 7 10 48 2.8
      Garlic bread 350 8.3 16.6 41.7 2.5
      Banana bread 326 4.3 10.5 54.6 1.1
      Focaccia 249 8.8 7.9 35.8 1.8
      Toast with butter 342 8.1 14.9 43.6 2.4
      Toast with jam 283 7 2.6 57.4 2.3
      Avocado toast 215 5.9 11.4 23.2 5.9
      Peanut butter toast 355 14.2 17.4 37.9 6.3
      French toast 229 7.7 10.8 25 1.1`,
  },
  {
    look: 'bread',
    servings: [
      ['1 piece', 60],
      ['1 large piece', 90],
    ],
    foods: `
      Croissant 406 8.2 21 45.8 2.6
      Bagel 257 10 1.6 50.9 2.2
      English muffin 227 8.9 1.7 44.2 3.5
      Blueberry muffin 375 5.3 16.1 53 1.5
      Scone 362 7.2 14.8 50 1.9
      Pancake 227 6.4 9.7 28.3 1
      Waffle 291 7.9 14.1 32.9 1.7
      Crêpe 224 7.4 9.2 27.5 0.9
      Chapati 297 9.8 7.5 46.4 4.9
      Naan 291 9.6 5.7 50.4 2.2
      Paratha 326 6.4 13.2 45.4 4
      Aloo paratha 259 5.5 9.9 37 3.8
      Idli 128 4.1 0.4 26.6 1.3
      Dosa 168 3.9 3.7 29 0.9
      Masala dosa 188 3.9 7.2 27.1 1.8
      Pita bread 275 9.1 1.2 55.7 2.2
      Corn tortilla 218 5.7 2.9 44.6 6.3
      Wheat tortilla 312 8.2 8.1 50.4 3.5
      Pretzel 338 8.2 3.1 69.4 1.7
      Samosa 308 5.5 17.5 32.2 2.9`,
  },
  {
    look: 'egg',
    servings: [
      ['1 egg', 55],
      ['2 eggs', 110],
    ],
    foods: `
      Boiled egg 155 12.6 10.6 1.1 0
      Poached egg 143 12.5 9.5 0.7 0
      Fried egg 196 13.6 14.8 0.8 0
      Scrambled eggs 149 10 11 1.6 0
      Plain omelette 154 10.6 11.7 0.6 0
      Cheese omelette 199 13.2 15.6 0.9 0
      Spinach omelette 132 9.9 9.5 1.5 0.6
      Mushroom omelette 128 9.4 9.4 1.6 0.5
      Shakshuka 86 5.1 5.4 4.7 1.2
      Egg bhurji 164 10.1 12.3 3.2 0.8`,
  },
  {
    look: 'dairy',
    servings: [
      ['1 cup', 200],
      ['1 small pot', 125],
    ],
    foods: `
      Natural yoghurt 61 3.5 3.3 4.7 0
      Greek yoghurt 97 9 5 3.9 0
      Fruit yoghurt 94 3.5 2.8 14 0.2
      Skyr 63 11 0.2 4 0
      Cottage cheese 98 11.1 4.3 3.4 0
      Quark 67 12.3 0.2 4 0
      Kefir 55 3.4 2.9 4.6 0
      Buttermilk 40 3.3 0.9 4.8 0
      Sweet lassi 79 2.6 2.3 12.2 0
      Soy yoghurt 66 3.9 2.1 7.6 0.6
      Cucumber raita 46 2.4 2 4.7 0.4
      Custard 122 3.9 4 17.6 0`,
  },
  {
    look: 'cheese',
    servings: [
      ['1 slice', 25],
      ['1 piece', 50],
    ],
    foods: `
      Cheddar 403 22.9 33.3 3.4 0
      Gouda 356 24.9 27.4 2.2 0
      Mozzarella 280 27.5 17.1 3.1 0
      Feta 264 14.2 21.5 3.9 0
      Parmesan 392 35.8 25 3.2 0
      Brie 334 20.8 27.7 0.5 0
      Goat cheese 264 18.5 21.1 0.1 0
      Halloumi 321 21.8 24.7 2.6 0
      Paneer 296 19.1 23 3.2 0
      Cream cheese 342 6.2 34.2 4.1 0`,
  },
  {
    look: 'fruit',
    servings: [
      ['1 piece', 150],
      ['1 small piece', 100],
      ['1 cup, sliced', 140],
    ],
    foods: `
      Apple 52 0.3 0.2 13.8 2.4
      Banana 89 1.1 0.3 22.8 2.6
      Orange 47 0.9 0.1 11.8 2.4
      Pear 57 0.4 0.1 15.2 3.1
      Peach 39 0.9 0.3 9.5 1.5
      Nectarine 44 1.1 0.3 10.6 1.7
      Mango 60 0.8 0.4 15 1.6
      Kiwi 61 1.1 0.5 14.7 3
      Grapefruit 42 0.8 0.1 10.7 1.6
      Mandarin 53 0.8 0.3 13.3 1.8
      Plum 46 0.7 0.3 11.4 1.4
      Pomegranate 83 1.7 1.2 18.7 4
      Papaya 43 0.5 0.3 10.8 1.7
      Guava 68 2.6 1 14.3 5.4
      Avocado 160 2 14.7 8.5 6.7
      Persimmon 70 0.6 0.2 18.6 3.6`,
  },
  {
    look: 'berries',
    servings: [
      ['1 cup', 150],
      ['1 handful', 80],
    ],
    foods: `
      Strawberries 32 0.7 0.3 7.7 2
      Blueberries 57 0.7 0.3 14.5 2.4
      Raspberries 52 1.2 0.7 11.9 6.5
      Blackberries 43 1.4 0.5 9.6 5.3
      Cherries 63 1.1 0.2 16 2.1
      Grapes 69 0.7 0.2 18.1 0.9
      Pineapple 50 0.5 0.1 13.1 1.4
      Watermelon 30 0.6 0.2 7.6 0.4
      Honeydew melon 36 0.5 0.1 9.1 0.8
      Fruit salad 50 0.6 0.2 12.6 1.7
      Apple sauce 68 0.2 0.1 17.5 1.2
      Lychees 66 0.8 0.4 16.5 1.3`,
  },
  {
    look: 'nuts',
    servings: [
      ['1 handful', 30],
      ['1 tablespoon', 12],
    ],
    foods: `
      Almonds 579 21.2 49.9 21.6 12.5
      Walnuts 654 15.2 65.2 13.7 6.7
      Cashews 553 18.2 43.9 30.2 3.3
      Hazelnuts 628 15 60.8 16.7 9.7
      Pistachios 560 20.2 45.3 27.2 10.6
      Peanuts, roasted 585 23.7 49.7 21.5 8
      Mixed nuts 607 17.3 54.1 21 7
      Trail mix 462 13.8 29.4 44.9 5.4
      Pumpkin seeds 559 30.2 49 10.7 6
      Sunflower seeds 584 20.8 51.5 20 8.6
      Chia seeds 486 16.5 30.7 42.1 34.4
      Raisins 299 3.1 0.5 79.2 3.7
      Dates 282 2.5 0.4 75 8
      Dried apricots 241 3.4 0.5 62.6 7.3
      Dried figs 249 3.3 0.9 63.9 9.8
      Makhana, roasted 392 9.7 8.1 70.2 7.6
      Peanut butter 588 25 50 20 6
      Almond butter 614 21 55.5 18.8 10.3`,
  },
  {
    look: 'salad',
    servings: [
      ['1 plate', 250],
      ['1 side plate', 120],
    ],
    foods: `
      Green salad 36 1.4 2 3.6 1.6
      Greek salad 94 3.4 7.4 3.9 1.2
      Caesar salad 151 6.6 11.6 5.6 1.3
      Caesar salad with chicken 142 11.7 8.8 4.2 1.1
      Caprese salad 146 8.7 11.2 2.8 0.7
      Niçoise salad 108 7.6 6.4 5.3 1.5
      Cobb salad 135 9.9 9.4 3 1.6
      Waldorf salad 162 2.2 13.1 10.5 2
      Potato salad 143 2.7 8.2 14.9 1.3
      Pasta salad 157 4.8 6.3 20.6 1.6
      Tabbouleh 96 2.4 4.5 12.6 2.9
      Chickpea salad 132 5.6 5 16.7 4.6
      Lentil salad 121 6.7 4.3 14.7 4.8
      Bean salad 104 4.9 3.1 14.5 4.2
      Quinoa salad 137 4.4 5.3 18.4 2.6
      Coleslaw 152 1 12.9 8.3 1.9
      Beetroot salad 71 1.5 3.3 9.3 2.3
      Carrot salad 74 1 4.1 9 2.4
      Tuna salad 118 11.2 6.3 4.2 0.9
      Kachumber 34 1.2 0.6 6.6 1.7
      Seaweed salad 70 1.6 3.4 9 1.3
      Sprout salad 61 4.8 0.9 9.7 2.9`,
  },
  {
    look: 'vegetables',
    servings: [
      ['1 cup', 150],
      ['1 portion', 200],
    ],
    foods: `
      Steamed broccoli 35 2.4 0.4 7.2 3.3
      Steamed carrots 35 0.8 0.2 8.2 3
      Green beans 35 1.9 0.3 7.9 3.2
      Spinach, cooked 23 3 0.3 3.8 2.4
      Creamed spinach 79 3.2 5.3 5.4 2.1
      Cauliflower 23 1.8 0.5 4.1 2.3
      Aloo gobi 86 2.2 4.4 10.3 2.5
      Roasted vegetables 78 1.7 4.2 9.5 2.8
      Ratatouille 55 1.2 3 6.3 2
      Grilled courgette 42 1.3 2.9 3.3 1
      Grilled aubergine 58 1 3.6 6.5 2.8
      Baingan bharta 73 1.6 4.3 7.8 2.9
      Bhindi masala 86 2.1 5.4 8.4 3.3
      Peas 84 5.4 0.2 15.6 5.5
      Sweetcorn 96 3.4 1.5 21 2.4
      Corn on the cob with butter 133 3.2 5.3 20 2.3
      Mushrooms, fried 62 3.3 4.1 4.1 1.8
      Asparagus 22 2.4 0.2 4.1 2
      Brussels sprouts 36 2.6 0.5 7.1 2.6
      Red cabbage 52 1.3 1.5 9.2 2.2
      Sauerkraut 19 0.9 0.1 4.3 2.9
      Kimchi 23 1.7 0.5 4 1.6
      Stir-fried vegetables 71 2.4 3.7 7.9 2.6
      Tomatoes 18 0.9 0.2 3.9 1.2
      Cucumber 15 0.7 0.1 3.6 0.5
      Bell pepper 31 1 0.3 6 2.1
      Edamame 121 11.9 5.2 8.9 5.2`,
  },
  {
    look: 'soup',
    servings: [
      ['1 bowl', 300],
      ['1 cup', 200],
    ],
    foods: `
      Tomato soup 42 0.9 1.5 6.6 0.8
      Lentil soup 62 3.9 1.4 9 2.5
      Chicken soup 38 3.2 1.2 3.6 0.3
      Chicken noodle soup 41 2.6 1.1 5.1 0.4
      Vegetable soup 35 1.2 0.9 5.9 1.3
      Minestrone 46 1.9 1.2 7.4 1.6
      Pumpkin soup 48 1 2.4 6 1.1
      Mushroom soup 57 1.5 4 4.1 0.4
      Pea soup 69 4.4 1.3 10.6 2.8
      Potato soup 58 1.5 2.4 7.9 0.9
      Miso soup 26 1.9 0.9 2.7 0.5
      French onion soup 49 2.1 2 5.9 0.7
      Gazpacho 38 0.7 2.2 4 0.9
      Borscht 44 1.7 1.7 5.9 1.2
      Pho with beef 55 4.2 1 7.2 0.3
      Ramen with pork 88 5.2 3.4 9.1 0.7
      Tom yum soup 41 3.9 1.4 3.3 0.4
      Rasam 29 1.1 0.8 4.7 0.9`,
  },
  {
    look: 'pasta',
    servings: [
      ['1 plate', 300],
      ['1 cup', 160],
    ],
    foods: `
      Spaghetti with tomato sauce 108 3.6 1.7 19.7 1.8
      Spaghetti bolognese 132 7.4 4.3 15.8 1.6
      Spaghetti carbonara 196 8.3 9.1 20 1
      Penne arrabbiata 119 3.8 2.7 20 1.7
      Pasta with pesto 208 6 9.9 23.9 1.6
      Pasta with vegetables 112 3.7 2.9 18.1 2.1
      Wholewheat pasta 149 6 1.7 30.1 3.9
      Lasagne 146 8.6 7 12.3 1.1
      Vegetable lasagne 117 5.4 5.1 12.8 1.6
      Macaroni cheese 167 7.3 7.4 17.9 0.8
      Ravioli with ricotta 168 7.1 5.9 21.7 1.2
      Gnocchi with butter 178 3.8 6.2 27.3 1.6
      Tuna pasta bake 141 9.2 4.8 15.4 1.1
      Pad Thai 163 7.2 6.3 19.6 1.1
      Fried noodles with vegetables 139 3.9 4.8 20.4 1.7
      Soba noodles 99 5.1 0.1 21.4 1.5
      Udon with tofu 92 4.6 1.9 14.4 0.9`,
  },
  {
    look: 'rice',
    servings: [
      ['1 plate', 300],
      ['1 cup', 160],
    ],
    foods: `
      White rice 130 2.7 0.3 28.2 0.4
      Brown rice 123 2.7 1 25.6 1.6
      Basmati rice 121 3.5 0.4 25.2 0.7
      Jeera rice 149 2.9 3.4 26.6 0.8
      Lemon rice 161 3.1 4.7 26.7 1.2
      Fried rice with egg 168 5.1 5.8 23.9 0.9
      Vegetable fried rice 151 3.2 4.5 24.6 1.3
      Chicken fried rice 165 8 5.2 21.4 0.9
      Vegetable biryani 142 3.4 4.6 21.9 1.7
      Chicken biryani 157 8.4 5.2 19.1 0.9
      Vegetable pulao 134 2.9 3.7 22.4 1.4
      Khichdi 105 4 2.4 17 1.9
      Curd rice 102 2.9 2.8 16.2 0.4
      Risotto with mushrooms 131 3.3 4.6 18.9 0.7
      Paella 143 8.7 4.4 17 0.9
      Quinoa 120 4.4 1.9 21.3 2.8
      Couscous 112 3.8 0.2 23.2 1.4
      Bulgur 83 3.1 0.2 18.6 4.5`,
  },
  {
    look: 'curry',
    servings: [
      ['1 bowl', 220],
      ['1 ladle', 110],
    ],
    foods: `
      Dal tadka 98 5.4 3.3 12.4 3.2
      Dal makhani 121 5.8 5.7 12 3.7
      Chana masala 125 5.6 4.5 16.2 4.7
      Rajma masala 112 5.9 3 15.8 4.8
      Sambar 59 2.8 1.4 9.3 2.4
      Palak paneer 128 6.8 9.1 5.4 2
      Paneer butter masala 186 7.2 14.7 6.9 1.2
      Matar paneer 133 7 8.2 8.3 2.4
      Malai kofta 191 5.2 13.8 12.2 1.8
      Vegetable korma 117 2.6 7.6 9.8 2.3
      Butter chicken 148 11.2 9.7 4.3 0.8
      Chicken tikka masala 129 11.8 6.9 5.1 0.9
      Chicken curry 124 12.1 6.6 4.2 0.9
      Fish curry 97 10.2 4.8 3.2 0.6
      Lamb rogan josh 143 12.4 8.6 4 0.8
      Thai green curry 121 7.6 8.2 4.6 0.8
      Chilli con carne 104 8 4.2 8.8 2.7
      Chilli with beans 89 4.9 2.1 13.3 4.5
      Beef stew 96 8.1 4.1 6.6 1
      Goulash 101 8.9 4.4 6.3 1`,
  },
  {
    look: 'meat',
    servings: [
      ['1 portion', 150],
      ['1 small portion', 100],
    ],
    foods: `
      Grilled chicken breast 165 31 3.6 0 0
      Roast chicken 190 25 9.5 0 0
      Chicken wings 254 22.2 18 0.2 0
      Tandoori chicken 148 22.3 5.4 2.1 0.4
      Chicken nuggets 296 15.3 18.8 16.3 0.9
      Chicken schnitzel 227 19.6 10.8 12.6 0.6
      Turkey breast 135 30.1 0.7 0 0
      Beef steak 217 26.1 11.8 0 0
      Beef burger patty 254 17.2 20 0 0
      Meatballs 197 12.4 12.7 8 0.9
      Pork chop 231 25.7 13.5 0 0
      Pulled pork 188 18.6 9.8 6.2 0.2
      Lamb chop 294 24.5 20.9 0 0
      Ham 145 20.9 5.5 1.5 0
      Bacon 541 37 41.8 1.4 0
      Bratwurst 297 13.7 25.9 2.9 0
      Tofu, fried 192 17.3 14.1 4.4 2.3
      Tofu, plain 76 8.1 4.8 1.9 0.3
      Tempeh 192 20.3 10.8 7.6 4.5
      Falafel 333 13.3 17.8 31.8 4.9
      Seitan 141 25.2 1.9 5.6 0.6`,
  },
  {
    look: 'fish',
    servings: [
      ['1 fillet', 150],
      ['1 small fillet', 100],
    ],
    foods: `
      Grilled salmon 206 22.1 12.4 0 0
      Smoked salmon 117 18.3 4.3 0 0
      Grilled tuna 130 29.2 0.6 0 0
      Tinned tuna 116 25.5 0.8 0 0
      Baked cod 105 22.8 0.9 0 0
      Grilled trout 168 23.8 7.4 0 0
      Mackerel 262 23.9 17.8 0 0
      Sardines 208 24.6 11.5 0 0
      Prawns 99 24 0.3 0.2 0
      Fish fingers 223 12.3 11 18.5 1
      Fish and chips 195 8.9 9.6 18.8 1.6
      Calamari, fried 211 13.2 10.9 14.6 0.6
      Sushi roll 143 4.9 2.9 24.1 0.8
      Salmon nigiri 152 7.3 3 23.2 0.4`,
  },
  {
    look: 'potato',
    servings: [
      ['1 portion', 200],
      ['1 small portion', 120],
    ],
    foods: `
      Boiled potatoes 87 1.9 0.1 20.1 1.8
      Baked potato 93 2.5 0.1 21.2 2.2
      Mashed potatoes 113 1.9 4.2 16.9 1.5
      Roast potatoes 149 2.9 4.5 25.9 1.8
      French fries 312 3.4 14.7 41.4 3.8
      Sweet potato, baked 90 2 0.2 20.7 3.3
      Sweet potato fries 187 2 8.2 26.9 3.6
      Potato gratin 132 4 7.6 12.1 1.2
      Hash browns 265 3 12.5 35.1 3.2
      Potato pancakes 218 4.7 12.1 23 2.1`,
  },
  {
    look: 'sandwich',
    servings: [
      ['1 piece', 200],
      ['Half a piece', 100],
    ],
    foods: `
      Ham sandwich 231 11.9 8.4 27 1.6
      Cheese sandwich 285 12.6 14.4 26.4 1.5
      Egg sandwich 228 10 11.4 21.3 1.4
      Tuna sandwich 211 12.2 8 22.5 1.5
      Club sandwich 236 13.3 11.5 19.5 1.4
      Vegetable sandwich 187 5.9 6.3 27 2.8
      Grilled cheese sandwich 331 12.8 18.4 29 1.4
      Chicken wrap 206 12.5 8.4 20 1.6
      Falafel wrap 224 7.1 9.2 28.2 3.8
      Hummus wrap 217 6.9 9.1 27 3.9
      Bean burrito 197 7 6.1 28.7 4.4
      Beef taco 216 11.2 11.7 16.8 2.2
      Quesadilla 287 12.4 16 23.4 1.6
      Hamburger 254 12.9 10.9 26 1.3
      Cheeseburger 263 13.4 12.8 23.8 1.3
      Veggie burger 198 8.8 7.1 25.1 3.7
      Doner kebab 215 12.4 11.3 16 1.4
      Hot dog 247 9.1 14.2 20.5 0.9
      Pizza margherita 247 10.4 8.9 31.4 2
      Pizza with ham 253 12 9.7 29.6 1.8
      Vegetable pizza 221 8.9 7.4 29.8 2.3
      Spring rolls 222 5.1 11.3 25.1 1.9
      Vegetable momos 158 4.8 4.1 25.4 1.7`,
  },
  {
    look: 'sweet',
    servings: [
      ['1 piece', 50],
      ['1 large piece', 100],
    ],
    foods: `
      Dark chocolate 598 7.8 42.6 45.9 10.9
      Milk chocolate 535 7.7 29.7 59.4 3.4
      Chocolate chip cookie 488 5.1 24.3 63.9 2.4
      Oat biscuit 450 6.9 18.4 66.1 4.4
      Brownie 405 4.8 16.3 63.9 2.1
      Cheesecake 321 5.5 22.5 25.5 0.4
      Chocolate cake 371 5.3 15.1 53.4 2.8
      Carrot cake 408 4.6 23.6 45.7 1.3
      Apple pie 237 1.9 11 34 1.6
      Doughnut 421 5.7 22.8 49.7 1.7
      Tiramisu 283 5 17.2 27 0.5
      Ice cream, vanilla 207 3.5 11 23.6 0.7
      Fruit sorbet 110 0.4 0.1 27.6 0.9
      Gulab jamun 323 5.9 13.6 45 0.4
      Jalebi 388 3.4 14.6 61.5 0.7
      Baklava 428 6.7 23.7 49.4 2.6
      Cereal bar 389 6.1 11.7 66.2 4.5
      Protein bar 362 31.4 12.1 36.5 6.9
      Popcorn 387 12.9 4.5 77.8 14.5
      Potato crisps 536 7 34.6 53 4.8`,
  },
  {
    look: 'drink',
    servings: [
      ['1 glass', 250],
      ['1 small glass', 150],
    ],
    foods: `
      Milk 61 3.2 3.3 4.8 0
      Skimmed milk 34 3.4 0.1 5 0
      Oat drink 46 1 1.5 6.7 0.8
      Almond drink 15 0.6 1.2 0.6 0.3
      Soy drink 43 2.9 1.8 4.2 0.6
      Orange juice 45 0.7 0.2 10.4 0.2
      Apple juice 46 0.1 0.1 11.3 0.2
      Coconut water 19 0.7 0.2 3.7 1.1
      Banana smoothie 76 2 1.2 15.1 1.2
      Green smoothie 51 1.3 0.7 10.8 1.9
      Berry smoothie 62 1.6 0.9 12.6 1.8
      Protein shake 69 10.6 1 4.6 0.4
      Hot chocolate 77 3.5 2.3 10.7 1
      Cappuccino 34 1.9 1.8 2.8 0
      Latte 43 2.6 2.2 3.9 0
      Masala chai 41 1.4 1.5 5.7 0
      Coffee, black 1 0.1 0 0 0
      Green tea 1 0.2 0 0 0
      Lemonade 40 0.1 0 10.4 0
      Cola 42 0 0 10.6 0`,
  },
];

/** Every food has a serving by weight, for who has scales. */
const WEIGHED: Group['servings'] = [['100 g', 100]];

export const CATALOGUE: Food[] = GROUPS.flatMap(({ look, servings, foods }) =>
  foods
    .trim()
    .split('\n')
    .map((line) => ({ look, servings, line: line.trim() })),
).map(({ look, servings, line }, index) => {
  const words = line.split(' ');
  const [calories = 0, protein = 0, fat = 0, carbs = 0, fiber = 0] = words.slice(-5).map(Number);
  const id = 100 + index;
  return {
    id,
    name: words.slice(0, -5).join(' '),
    look,
    details: { calories, protein, fat, carbs, fiber },
    servings: [...servings, ...WEIGHED].map(([description, weight], i) => ({
      id: id * 10 + i,
      description,
      weight,
    })),
  };
});

/** Whose words begin so come first, then those that hold the text anywhere. */
export function findFoods(foods: readonly Food[], text: string): Food[] {
  const wanted = text.trim().toLowerCase();
  const rank = ({ name }: Food) => ` ${name.toLowerCase()}`.indexOf(` ${wanted}`);
  const place = (food: Food) => (rank(food) < 0 ? 1000 : rank(food));
  return foods
    .filter(({ name }) => name.toLowerCase().includes(wanted))
    .sort((a, b) => place(a) - place(b));
}
