import type { PortraitFace } from '#art/people/portraits';
import type { ChatRow } from '@/game/story/rows';

/** People who call or write: the title of the chat, their portrait, and for those outside the family the place from which they call. */
const others = {
  mother: ['妈妈', 'portrait/NPCMother/face'],
  sister: ['小禾', 'portrait/NPCSister/face'],
  aunt: ['婶婶', 'portrait/Aunt/face'],
  miao: ['苗姐', 'portrait/TalentMarket/face', '人才市场'],
  teacher: ['文老师', 'portrait/NPCTeacher/face', '永兴学校'],
  village: ['马村长', 'portrait/VillageHead/face', '白马村'],
  landlord: ['房东', 'portrait/p3/face', '出租屋'],
  doctor: ['陆医生', 'portrait/NPCYiSheng/face', '街坊诊所'],
  song: ['宋姐', 'portrait/NPCHotel/face', '好再来宾馆'],
  director: ['方主任', 'portrait/Director/face', '便民中心'],
} as const;
export type Caller = keyof typeof others;
export const caller = (who: Caller): Pick<ChatRow, 'talkName' | 'leftHeadIcon' | 'from'> => {
  const [talkName, leftHeadIcon, from] = others[who] as readonly [string, string, string?];
  return { talkName, leftHeadIcon, ...(from && { from }) };
};

/**
 * A message, its possible answers, and what each answer does: rows of `fix_NPC_option_db`. Without answers the next message follows by itself. An
 * answer can get a reply of its own first. `>sad` before the line sets the player's face while they listen.
 */
export type Message = readonly [line: string, answers?: readonly (string | readonly [answer: string, back: string])[], effects?: readonly number[]];

/** Splits a line into its words and the player's face while they listen. */
const heard = (line: string): Pick<ChatRow, 'conversation' | 'hears'> => {
  const [, face, says] = /^>(\w+) (.*)$/.exec(line) ?? [];
  return face ? { conversation: says!, hears: face as PortraitFace } : { conversation: line };
};

/**
 * Returns a chat whose messages follow each other, whatever is answered. The first one gets `id`; replies to single answers get the ids after the
 * last message. `writes`: a talk in the messenger that the chat begins.
 */
export const chat = (id: number, who: Caller, messages: readonly Message[], writes?: readonly [npcId: number, chatId: number]): ChatRow[] => {
  const { from, ...other } = caller(who);
  const backs: ChatRow[] = [];
  const jump = (answer: string | readonly [string, string], next: number): number => {
    if (typeof answer === 'string') return next;
    const back = id + messages.length + backs.length;
    backs.push({ id: back, ...other, ...heard(answer[1]), optionJumpIds: [next], inputDelay: 1 });
    return back;
  };
  const rows = messages.map(([line, answers = [], effects], i): ChatRow => {
    const last = i === messages.length - 1;
    return {
      id: id + i,
      ...other,
      ...(i === 0 && from && { from }),
      ...heard(line),
      ...(last && writes && { weChatNpcId: writes[0], weChatChatId: writes[1] }),
      ...(last
        ? { bOver: true, overDelay: 2 }
        : { optionJumpIds: answers.length ? answers.map((answer) => jump(answer, id + i + 1)) : [id + i + 1] }),
      ...(answers.length && { textOptions: answers.map((answer) => (typeof answer === 'string' ? answer : answer[0])) }),
      ...(effects && { optionEffects: [...effects] }),
      inputDelay: 1,
    };
  });
  return [...rows, ...backs];
};
