import type { ChatRow, StoryRow } from '@/game/story/rows';

/** Added to the id of a chat's line, gives the same line as it is spoken in one room. */
export const IN_PERSON = 100_000_000;

/** A talk of which the phone knows when the player is out, and nobody takes the phone when he is not. */
export const inPerson = (chats: readonly ChatRow[], place?: StoryRow['place']): StoryRow[] =>
  chats.map(({ id, talkName, leftHeadIcon, conversation = '', hears }) => ({
    id: id - IN_PERSON,
    talker: talkName,
    iconHead: leftHeadIcon.replace(/face$/, hears === 'sad' ? 'talk' : 'smile'),
    conversation,
    ...(hears && { hears }),
    ...(place && { place }),
  }));
