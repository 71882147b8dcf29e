/*
 * Holds the English texts of the PCOS home by token, in the order of the page: posts, trackers,
 * articles, videos, stories, tips and questions. The tables name these tokens, and PCOS looks them
 * up when it renders. A tip or a question takes two entries, its title and a text whose token ends
 * in '-para'; the tables derive the second from the first, so both must be renamed together.
 * Longer answers part their paragraphs with an empty line and start each point of a list with an
 * asterisk. 'what-is-pcos' serves a post and a question, so a new wording shows in both places.
 */
import { pageTexts } from '../../core/i18n/useTranslate';

/** Names of sections, chips and tags are the same in every language, and stand in the tables. */
export const pcosTexts = pageTexts('PCOS', {
  'guide-to-pcos': 'Guide to PCOS',
  'pcos-made-simple': 'PCOS made Simple',
  // The first question of the FAQ, too.
  'what-is-pcos': 'What is PCOS?',

  carbs: 'Carbs',
  energy: 'Energy',
  sleep: 'Sleep',
  weight: 'Weight',
  'hair-loss': 'Hair Loss',
  bmi: 'BMI',
  pain: 'Pain',
  acne: 'Acne',

  'healthy-living': 'Healthy Living with PCOS: 5 Lifestyle Strategies',
  'type-of-pcos': 'Types of PCOS – and How to Know Which One You Have',
  'how-pcos-effects': 'How PCOS Affects Your Daily Life ?',
  '5-myth-pcos': '5 Myths About Polycystic Ovary Syndrome (PCOS)',

  'yoga-for-pcos': 'YOGA FOR PCOS (Polycystic Ovarian Syndrome)',
  'hormonal-imbalances': 'Yoga For PCOS, Hormonal Imbalances & Irregular Periods',
  'morning-yoga-pcos': 'Morning Yoga for Polycystic Ovary Syndrome',
  'pcos-exercise': 'PCOS Exercise at Home',
  '30-min-yin-yoga': '30 min Yin Yoga for Hormones',

  'my-life-with-pcos': 'My Life with PCOS: A Personal Story',
  'celebrities-with-pcos': 'Celebrities with PCOS: How They Manage?',
  'living-with-pcos': 'Living with PCOS: My story',
  'overcame-pcos': 'I Lost 30 Pounds & Overcame PCOS To Have My Baby',
  'diet-cure-pcos': 'The Diet That Cured My PCOS—and Ended My Battle with Infertility',

  // These tokens were named for other tips; their translations follow the texts.
  'excercise-regularly': 'Reduce Sugar and Carbohydrates',
  'excercise-regularly-para':
    'Sweet drinks, white bread and sweets make your insulin rise quickly, and PCOS makes that worse. Choose whole grains, beans and vegetables, and eat them together with some protein.',
  'eat-healthy-diet': 'Manage Weight',
  'eat-healthy-diet-para':
    'If you weigh more than is good for you, losing a twentieth of it can already bring your cycle back. Small steps that you can keep up do more than a strict diet.',
  'reduce-salt-in-diet': 'Exercise Regularly',
  'reduce-salt-in-diet-para':
    'Half an hour on most days helps your body to use insulin, and lifts your mood. Walking counts, and so does dancing in the kitchen.',
  'limit-alcohol': 'Avoid Use of Plastic In All Forms',
  'limit-alcohol-para':
    'Some plastics give off substances that act like hormones. Keep food in glass or steel, and never heat it in plastic.',
  'quit-smoking': 'Quit alcohol and smoking',
  'quit-smoking-para':
    'Smoking raises male hormones and the risk for your heart, and alcohol disturbs sleep and blood sugar. If stopping is hard, ask your expert for help: nobody has to do it alone.',

  'what-is-pcos-para':
    'Polycystic ovary syndrome is a common condition in which the ovaries make more male hormones than usual. Eggs ripen rarely or not at all, so periods come late or stay away.\n\nAbout one woman in ten has it. It cannot be cured, but most of what troubles you can be treated well.',
  'i-have-pcos': 'How do I know if I have PCOS?',
  'i-have-pcos-para':
    'These signs are typical, though hardly anybody has them all:\n* Periods that are irregular, rare or missing\n* Hair on the face, chest or back\n* Acne or oily skin\n* Thinning hair on the head\n* Weight that rises easily\n\nIf you find yourself in two or more of them, talk to a doctor.',
  'causes-of-pcos': 'What are the exact causes of PCOS?',
  'causes-of-pcos-para':
    'Nobody knows them exactly. Genes play a part, and in many women the body answers poorly to insulin: it makes more of it, and that makes the ovaries produce more male hormones.\n\nIt is not your fault, and nothing that you ate or did has caused it.',
  'pcos-type': 'What are Types of PCOS?',
  'pcos-type-para':
    'Doctors often speak of four kinds, by what stands behind them:\n* Insulin-resistant PCOS, the most common one\n* Post-pill PCOS, which passes some months after the pill\n* Inflammatory PCOS\n* Adrenal PCOS, which has to do with stress\n\nThey can overlap, and what helps differs a little.',
  'pcos-diagnosed': 'How Is PCOS Diagnosed?',
  'pcos-diagnosed-para':
    'A doctor asks about your cycle and your health, takes blood to measure hormones and sugar, and often looks at the ovaries by ultrasound.\n\nTwo of three signs are enough: irregular periods, a high level of male hormones, and ovaries with many small follicles. Other causes have to be ruled out first.',
  'treatments-for-pcos': 'What are the Different Treatments for PCOS?',
  'treatments-for-pcos-para':
    'It depends on what troubles you most, and on whether you want to have a child:\n* Food, movement and sleep are the base of every treatment\n* The pill makes periods regular and helps against acne and hair\n* Metformin helps the body to use insulin\n* Other medicines help eggs to ripen\n\nYour doctor will find out with you what fits.',
  'other-treatment': 'What are other treatment methods for PCOS?',
  'other-treatment-para':
    'Hair can be removed by laser, and acne can be treated by a dermatologist. Yoga and breathing lower stress, which disturbs hormones.\n\nAsk your doctor before you take supplements, since some do not go with medicines. And if PCOS weighs on your mood, talking to somebody is treatment, too.',
  'pcos-polycistic-ovarian-disease': 'Is PCOS the same as Polycistic Ovarian Disease?',
  'pcos-polycistic-ovarian-disease-para':
    'The two names are often used for the same thing. Where a difference is made, the disease (PCOD) means ovaries that release many unripe eggs, and the syndrome (PCOS) a disorder of the whole metabolism.\n\nWhat helps is much the same.',
  'is-pcos-inherited': 'Is PCOS inherited?',
  'is-pcos-inherited-para':
    'It runs in families: if your mother or sister has PCOS, you are more likely to have it as well. But no single gene decides it, and many women with PCOS are the first in their family.',
  'children-pcos': 'Can women still have children if they have PCOS?',
  'children-pcos-para':
    'Yes. It can take longer, since eggs ripen less often, but most women with PCOS who want children have them, many without any treatment.\n\nIf you have tried for a year, or for six months when you are over 35, ask a doctor. Medicines that help eggs to ripen work well.',
  'exercises-to-treat-pcos': 'What are exercises to treat PCOS?',
  'exercises-to-treat-pcos-para':
    'What you enjoy, since you will go on with it. A good mix in a week is:\n* Brisk walking, cycling or swimming, five times for half an hour\n* Training with weights or your own body, twice\n* Yoga or stretching, whenever you need calm\n\nStart with ten minutes if you are out of practice.',
});
/**
 * Derived from the English texts, so adding an entry above is enough to make its token usable in
 * the tables, and removing one makes the places that name it fail to compile. The derived '-para'
 * tokens are the exception: tip and question cast them, so a lost text such as 'quit-smoking-para'
 * goes unnoticed by the compiler. PCOS also uses this type for the record of texts that it hands
 * to Rows, which is why a row's token can index it without a check.
 */
export type PcosToken = keyof typeof pcosTexts.english;
