/*
 * Builds the rooms, people and messages that the chat starts with. The talks are written as lines
 * that say how long ago something was sent; seedChats puts the lines of all rooms into one order
 * of time, gives out the ids and adds receipts. For the large scenes it first swaps the opening
 * talk for a generated one and may add rooms with extra experts. Otherwise decorate links answers
 * and reactions at the end, when the ids exist.
 */
import { DAY, HOUR, MINUTE } from '../times.ts';
import type { World } from '../world.ts';
import type { ChatWorld, Member, Message, Room } from './chatWorld.ts';

/**
 * The ids stand in the order of the names, so AMARA is 11 and JONAS is 12. The number 0 has no
 * name here and marks lines that no person wrote.
 */
const [MAYA, NOAH, INES, TOMAS, AMARA, JONAS] = [1, 2, 3, 4, 11, 12];

/** What somebody writes, how long ago. The messages get their ids in the order of time. */
type Line = [ago: number, userId: number, content: string, more?: Partial<Message>];

/**
 * A larger number means an earlier time, so 9 * DAY - MINUTE comes one minute after 9 * DAY.
 */
const ago = (ms: number) => new Date(Date.now() - ms).toISOString();

/**
 * Attachments are kept as JSON strings, the same form that the socket stores when an app sends an
 * object.
 */
const picture = (name: string) =>
  JSON.stringify({ type: 'image/png', url: `/static/images/${name}.png` });

/**
 * The first id becomes the admin, so the order of the arguments matters: in the sleep circle it is
 * AMARA.
 */
const members = (...ids: number[]): Member[] =>
  ids.map((id, index) => ({ id, admin: index === 0, active: true }));

/**
 * Spread first into each room, so that what the room states itself wins. It has no id and no
 * members; each room must bring those.
 */
const emptyRoom = {
  type: 'chat',
  isGroup: false,
  name: '',
  img: '',
  desc: '',
  locked: false,
  created: ago(90 * DAY),
  prescription_allowed: false,
};

const therapyTalk: Line[] = [
  [9 * DAY, 0, JSON.stringify([{ type: 'text', text: 'Your chat with Dr. Amara Singh is open' }])],
  [
    9 * DAY - MINUTE,
    AMARA,
    'Hello Maya, good to meet you. What would you like to work on together?',
  ],
  [
    9 * DAY - 9 * MINUTE,
    MAYA,
    'Hi! Mostly sleep. I lie awake and my thoughts go round in circles.',
  ],
  [
    9 * DAY - 12 * MINUTE,
    AMARA,
    'That is a good place to begin. Since when has it been like this?',
  ],
  [9 * DAY - 14 * MINUTE, MAYA, 'Since I changed jobs, so about three months.'],
  [
    3 * DAY,
    0,
    JSON.stringify([
      { type: 'text', text: 'Dr. Amara Singh has suggested an appointment' },
      { type: 'card', cardType: 'appointment', params: { appointment_id: 701 } },
    ]),
  ],
  [
    3 * DAY - 5 * MINUTE,
    AMARA,
    'This is the breathing exercise that I told you about: https://www.example.com/breathing',
  ],
  [3 * DAY - 30 * MINUTE, MAYA, 'Thank you, I will try it tonight 🙏'],
  [1 * DAY, MAYA, '', { attachment: picture('sleep-diary') }],
  [1 * DAY - MINUTE, MAYA, 'My sleep diary of this week. Two nights were much better!'],
  [
    1 * DAY - 20 * MINUTE,
    AMARA,
    'That is a real change. What was different on those two nights?',
    { edited: 1 },
  ],
  [1 * DAY - 25 * MINUTE, MAYA, 'I wrote this in the wrong chat', { visible: 0 }],
  [1 * DAY - 26 * MINUTE, MAYA, 'I put the phone away at nine and did the breathing exercise.'],
  [3 * HOUR, AMARA, 'Lovely. Let us keep exactly that for the coming week.'],
  [
    3 * HOUR - MINUTE,
    AMARA,
    'Here is a sheet for your notes.',
    {
      attachment: JSON.stringify({
        type: 'application/pdf',
        url: '/static/images/evening-notes.pdf',
      }),
    },
  ],
];

/**
 * The last two lines are younger than 12 hours and get no receipts, so this room opens with two
 * unread messages for MAYA.
 */
const nutritionTalk: Line[] = [
  [6 * DAY, JONAS, 'Hi Maya! Please send me a photo of your lunch today, just as it is.'],
  [6 * DAY - 3 * HOUR, MAYA, '', { attachment: picture('lunch') }],
  [6 * DAY - 4 * HOUR, JONAS, 'Colourful! Add a handful of beans and you are full for longer.'],
  [2 * HOUR, JONAS, 'How did the shopping list work out?'],
  [2 * HOUR - MINUTE, JONAS, 'No hurry, tomorrow is fine as well.'],
];

const groupTalk: Line[] = [
  [5 * DAY, AMARA, 'Welcome to the circle! Here we share what helps us to sleep.'],
  [5 * DAY - HOUR, INES, 'A warm shower and no news after eight.'],
  [4 * DAY, NOAH, 'For me it is a walk after dinner.'],
  [4 * DAY - MINUTE, NOAH, 'Even ten minutes help.'],
  [4 * DAY - 2 * MINUTE, NOAH, '', { attachment: picture('evening-walk') }],
  [5 * HOUR, MAYA, 'I write down three good things of the day.'],
  [40 * MINUTE, INES, 'Three good things, what a lovely idea. I will start tonight.'],
];

/**
 * The therapy room has to stay first, because the large scenes replace the talk of the first
 * entry. Rooms 101 and 104 are also fetched by id for decorate. The others cover further cases,
 * such as a locked room, a group without a service and rooms in which MAYA has no part.
 */
function seedRooms(): { room: Omit<Room, 'messages'>; lines: Line[] }[] {
  const therapy = { service_id: 1, service_name: 'Therapy' };
  const diet = { service_id: 4, service_name: 'Diet' };
  return [
    {
      room: {
        ...emptyRoom,
        id: 101,
        members: members(MAYA, AMARA),
        ...therapy,
        prescription_allowed: true,
      },
      lines: therapyTalk,
    },
    {
      room: { ...emptyRoom, id: 102, members: members(MAYA, JONAS), ...diet },
      lines: nutritionTalk,
    },
    {
      room: {
        ...emptyRoom,
        id: 103,
        members: members(MAYA, JONAS),
        service_id: 10,
        service_name: 'Fitness',
        locked: true,
      },
      lines: [
        [60 * DAY, JONAS, 'See you on Thursday for the last session.'],
        [59 * DAY, MAYA, 'Thank you for everything!'],
      ],
    },
    {
      room: {
        ...emptyRoom,
        id: 104,
        type: 'group',
        isGroup: true,
        name: 'Sleep well circle',
        img: '/static/images/sleep-circle.png',
        desc: 'We share what helps us to sleep.',
        members: members(AMARA, MAYA, NOAH, INES),
        service_name: '',
      },
      lines: groupTalk,
    },
    {
      room: { ...emptyRoom, id: 105, type: 'ehr', members: members(AMARA, NOAH), ...therapy },
      lines: [
        [2 * DAY, AMARA, 'Hello Noah, I have received the report of your doctor.'],
        [2 * DAY - HOUR, NOAH, 'Great. Do you need anything else from me?'],
      ],
    },
    {
      room: { ...emptyRoom, id: 106, members: members(INES, AMARA), ...therapy },
      lines: [[8 * DAY, AMARA, 'Your plan ends this week, Ines. Shall we look at how to go on?']],
    },
    {
      room: { ...emptyRoom, id: 107, members: members(TOMAS, JONAS), ...diet },
      lines: [[20 * DAY, JONAS, 'Welcome, Tomas!']],
    },
    {
      room: {
        ...emptyRoom,
        id: 108,
        type: 'provider_group',
        isGroup: true,
        name: 'Care team',
        img: '',
        desc: '',
        members: members(AMARA, JONAS),
        service_name: '',
      },
      lines: [[7 * HOUR, JONAS, 'Who has an hour free for a joint consultation this week?']],
    },
  ];
}

/** Large worlds, to see how the app bears them. */
const LARGE: Record<string, { rooms: number; longest: number; messages: number }> = {
  'long-chat': { rooms: 0, longest: 1000, messages: 0 },
  'ten-chats': { rooms: 10, longest: 100, messages: 10 },
  'many-chats': { rooms: 1000, longest: 10_000, messages: 1 },
};

/**
 * Turns a lookup that finds nothing into an error while the seeds are built, instead of an
 * undefined that shows up later in some request.
 */
function sure<T>(value: T | undefined): T {
  if (value === undefined) throw new Error('The seeds of the chat do not fit together');
  return value;
}

export function seedChats({ scene }: World): ChatWorld {
  const rooms = seedRooms();
  const extras: ChatWorld['extras'] = new Map();
  // Undefined for any scene that is not in the table, which leaves the seeds at their everyday
  // size.
  const large = LARGE[scene];
  if (large) {
    // Counts down to the present: with 100 messages the first is a day and 100 minutes old, the
    // last a day and one minute. All are thus older than 12 hours and count as read. Every third
    // message is from the other person, and the text is repeated 0 to 3 times so that the heights
    // differ.
    const talk = (count: number, other: number): Line[] =>
      Array.from({ length: count }, (_, i) => [
        DAY + (count - i) * MINUTE,
        i % 3 ? MAYA : other,
        `Message ${i + 1}. ${'How are you today? '.repeat(i % 4)}`.trim(),
      ]);
    // Keeps the first room but replaces its lines, here with up to 10,000 messages. The other
    // seeded rooms stay.
    rooms.splice(
      0,
      1,
      ...rooms.slice(0, 1).map(({ room }) => ({ room, lines: talk(large.longest, AMARA) })),
    );
    // Expert and room share one number, from 1000 upwards, which keeps clear of the seeded people
    // and of rooms 101 to 108. In "long-chat" the count is 0 and nothing is added.
    for (let i = 0; i < large.rooms; i++) {
      const id = 1000 + i;
      extras.set(id, {
        id,
        name: `Expert ${i + 1}`,
        image: `/static/people/e${i}.svg`,
        role: 'provider',
      });
      rooms.push({
        room: {
          ...emptyRoom,
          id,
          members: members(MAYA, id),
          service_id: 1,
          service_name: 'Therapy',
        },
        lines: talk(large.messages, id),
      });
    }
  }

  let lastMessageId = 5000;
  // The rooms are created empty and in the order of the seeds; the loop below fills them by id.
  const built = new Map<number, Room>(
    rooms.map(({ room }) => [room.id, { ...room, messages: [] }]),
  );
  const lines = rooms.flatMap(({ room, lines }) => lines.map((line) => ({ room: room.id, line })));
  // The oldest line comes first, across all rooms, so ids rise with time everywhere. In the
  // everyday scene the line from 60 days ago gets 5001, the one from 59 days ago 5002 and the
  // welcome to TOMAS 5003. Paging by id and merging missed messages depend on this.
  lines.sort((a, b) => b.line[0] - a.line[0]);
  for (const { room: roomId, line } of lines) {
    const [before, user_id, content, more] = line;
    const room = sure(built.get(roomId));
    const created_at = ago(before);
    // For a line of user 0 nobody is filtered out, so every member gets a receipt.
    const others = room.members.filter(({ id }) => id !== user_id);
    // Lines from the last 12 hours stay unread, except those in room 101 older than 2.9 hours. Its
    // latest line is 2 hours and 59 minutes old, about 2.98 hours, so the whole therapy room
    // counts as read.
    const isNew = before < 12 * HOUR && !(roomId === 101 && before > 2.9 * HOUR);
    const receipts = isNew ? {} : Object.fromEntries(others.map(({ id }) => [id, created_at]));
    lastMessageId += 1;
    // What the line brings along is spread last and overrides the defaults, for example visible: 0
    // or an attachment.
    room.messages.push({
      id: lastMessageId,
      user_id,
      content,
      attachment: null,
      parent_id: null,
      visible: 1,
      edited: 0,
      created_at,
      delivered: receipts,
      read: receipts,
      reactions: [],
      ...more,
    });
  }
  // The generated talk lacks the lines that decorate searches for, and sure would throw.
  if (!large) decorate(sure(built.get(101)), sure(built.get(104)));
  // No phone is connected yet. AMARA starts as present all the same, until she connects herself
  // and the socket takes her out of that set.
  return {
    rooms: [...built.values()],
    phones: new Map(),
    present: new Set([AMARA]),
    extras,
    lastMessageId,
    refused: [],
  };
}

/** Answers and reactions, which need the ids of other messages. */
function decorate(therapy: Room, group: Room): void {
  // Takes the first message that starts with these words, so the start must be unique within its
  // room.
  const find = (room: Room, start: string) =>
    sure(room.messages.find(({ content }) => content.startsWith(start)));
  const diary = find(therapy, 'My sleep diary');
  diary.reactions = [{ reaction_type: 'heart', users: [AMARA] }];
  // The parent is given by id, which is why this cannot be written into the lines themselves.
  find(therapy, 'That is a real change').parent_id = diary.id;
  find(therapy, 'Thank you, I will').reactions = [
    { reaction_type: 'thumbs_up', users: [AMARA, MAYA] },
  ];
  const idea = find(group, 'I write down');
  idea.reactions = [
    { reaction_type: 'heart', users: [INES, NOAH] },
    { reaction_type: 'thumbs_up', users: [AMARA] },
  ];
  find(group, 'Three good things').parent_id = idea.id;
}
