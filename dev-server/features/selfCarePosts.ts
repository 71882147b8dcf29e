type Post = [title: string, lead: string];

interface Subject {
  picture: string;
  posts: Record<number, Post>;
  /** What all of them end with. */
  advice: string[];
}

/** What the self-care pages of the apps name by number. */
const SUBJECTS: Subject[] = [
  {
    picture: 'tiles/therapy',
    posts: {
      2104: [
        'What anger wants to tell you',
        'Anger is a smoke alarm. It is loud, it is often right, and it does not know where the fire is.',
      ],
      2108: [
        'The first ninety seconds',
        'The wave that rises through your body lasts for a minute and a half. What comes after it is made of thoughts.',
      ],
      2112: [
        'Saying no without a fight',
        'A no needs no reasons and no raised voice. It needs one short sentence, and somebody who stays in the room.',
      ],
      2116: [
        'When anger is a hurt that found no words',
        'Some people shout because nobody taught them to say: that was painful. The words can be learned late.',
      ],
      2120: [
        'Breathe out for longer than you breathe in',
        'In for four, out for six. The long way out tells your heart that nobody is chasing you.',
      ],
      2124: [
        'Shoulders down: three minutes at your desk',
        'Lift your shoulders to your ears, hold them there, let them fall. Nobody in the office will notice.',
      ],
      2128: [
        'A walk to cool off',
        'Walk as fast as you are angry. You will be slower by the second corner.',
      ],
      2132: [
        'How to talk after a quarrel',
        'Begin with what you have heard, not with what you have said. Ten minutes are enough for a first time.',
      ],
      2107: [
        'The door that I no longer slam',
        'My daughter was four when she slammed a door exactly as I do. I stood before it for a long time.',
      ],
      2111: [
        'My father shouted. I do not have to.',
        'I knew his steps on the stairs, and what kind of evening it would be. My son knows mine, and comes to meet me.',
      ],
      2115: [
        'Three breaths in a traffic jam',
        'The car before me did not move, and neither would it if I hit the wheel. It took me years to notice.',
      ],
      2119: [
        'What my team did not dare to tell me',
        'They had a sign for my bad days: a red cup on the first desk. I found out at my own farewell party.',
      ],
      2123: [
        'Sorry is a whole sentence',
        'I used to say: sorry, but. Then somebody asked me to stop after the first word.',
      ],
    },
    advice: [
      'Leave the room before you say what you cannot take back.',
      'Breathe out slowly, ten times.',
      'Come back, and say what you need.',
    ],
  },
  {
    picture: 'uploads/calm-evening',
    posts: {
      2204: [
        'When the past feels like now',
        'A smell, a step in the corridor, and your body is back there. It is not weakness: it is a memory without a date.',
      ],
      2208: [
        'Why the body keeps watch',
        'Whoever was in danger once learns to listen for it. The ears go on listening when the danger has long gone.',
      ],
      2205: [
        'Nights that frighten you',
        'Bad dreams come back until somebody gives them another end. That can be practised by day.',
      ],
      2212: [
        'How to tell somebody, and how much',
        'You owe nobody the whole story. One sentence is enough to be less alone with it.',
      ],
      2216: [
        'For those who live with you',
        'Ask before you touch, say when you come home, and do not take the distance for a lack of love.',
      ],
    },
    advice: [
      'Name five things that you see in this room.',
      'Hold something cold, or something that smells of today.',
      'Trauma can be treated, also after many years: ask for help.',
    ],
  },
  {
    picture: 'images/evening-walk',
    posts: {
      2304: [
        'Coming out, in your own time',
        'There is no right age and no right sentence. There is only whether you feel safe, and who shall know first.',
      ],
      2308: [
        'A guide for parents',
        'Your child has told you something large. Whatever you feel, the first answer is: thank you for telling me.',
      ],
      2312: [
        'Living with what others think',
        'Some looks stay with us for the whole way home. Here is how to put them down at the door.',
      ],
      2316: [
        'Your rights at work, and how to ask for them',
        'Write down what was said, and when. Then look for the one person whose task it is to act.',
      ],
      2307: [
        'The year in which I stopped practising my voice',
        'I had a voice for the telephone, one for my boss and one for the bus. I am down to one.',
      ],
      2311: [
        'My grandmother asked first',
        'She did not look up from her tea. Is there somebody, she said, and does she eat fish?',
      ],
      2315: [
        'Two fathers at the school gate',
        'On the first day all were friendly and nobody came close. On the second a ball did.',
      ],
      2319: [
        'The name on my letter box',
        'It took a form, two stamps and eleven years. The postman only said: new here?',
      ],
    },
    advice: [
      'Look for people with whom you need not explain yourself.',
      'Take a break from news and comments when they get heavy.',
      'Talk to somebody who knows the way, an expert among them.',
    ],
  },
  {
    picture: 'tiles/yoga',
    posts: {
      2404: [
        'A thought is not a deed',
        'Everybody has strange thoughts. With OCD they ring like a bell, and ask to be answered.',
      ],
      2408: [
        'How the circle of checking closes, and where it opens',
        'Doubt, check, relief, doubt. The relief is the part that keeps it turning.',
      ],
      2412: [
        'Facing fear, one rung at a time',
        'Nobody begins at the top of the ladder. Find the rung that is uncomfortable, and not terrible.',
      ],
      2416: [
        'What helps, and what only soothes',
        'Being told that all is well feels good for a minute. What helps is to stand not knowing for two.',
      ],
      2407: [
        'The stove was off',
        'I have a thousand photographs of it, all the same. I took the last one in March.',
      ],
      2411: [
        'Clean enough',
        'My hands were clean and they hurt. It was my doctor who first said that one of the two was the illness.',
      ],
      2415: [
        'I told my sister what I count',
        'Steps, tiles, blue cars. She was silent, and then she said: I always thought you were being funny.',
      ],
      2419: [
        'A year of small steps',
        'In January I could not leave the house in less than an hour. I write this from a train.',
      ],
    },
    advice: [
      'Say: this is OCD, not me.',
      'Let five minutes pass before you follow an urge; tomorrow six.',
      'Ask for a therapist who works with exposure.',
    ],
  },
  {
    picture: 'tiles/fitness',
    posts: {
      3102: [
        'Cardio or weights: what suits you?',
        'One trains your heart, the other what carries you. Most people need both, and can begin with what they like.',
      ],
      3106: [
        'How to start exercising, and go on',
        'Begin so small that it is almost silly. What you do on Thursdays counts, not what you did once.',
      ],
      3110: [
        'Five common mistakes when losing weight',
        'Too little food, too little sleep, too many rules: the scales do not tell you which of them it is.',
      ],
      3114: [
        'What to eat before and after a workout',
        'A banana an hour before, and a proper meal within two hours after it. The rest is advertising.',
      ],
      3118: [
        'Why a daily walk is worth more than you think',
        'Half an hour, in any shoes and any weather. Your sleep will notice it first.',
      ],
      3122: [
        'Interval training in twelve minutes',
        'Thirty seconds fast, a minute slow, eight times. If you can still sing, you were not fast.',
      ],
    },
    advice: [
      'Drink some water before you are thirsty.',
      'Rest for a day when something hurts.',
      'Ask a doctor first if you have a heart condition.',
    ],
  },
];

export function selfCarePost(id: number) {
  const subject = SUBJECTS.find(({ posts }) => posts[id]);
  if (!subject) return undefined;
  const [title, lead] = subject.posts[id] as Post;
  const advice = subject.advice.map((line) => `<li>${line}</li>`).join('');
  return {
    id,
    title: { rendered: title },
    content: {
      rendered: `<figure><img src="/static/${subject.picture}.png" alt=""></figure><p>${lead}</p>
<h2>What you can do today</h2><ul>${advice}</ul>
<p><small>This article does not take the place of a doctor or a therapist.</small></p>`,
    },
  };
}
