import type { ChatRow, StoryRow } from '@/game/story/rows';

/** Difference between the id of a line in a chat and that of the same line spoken in a room. */
export const IN_PERSON = 100_000_000;

/** Returns a phone chat as a talk in a room, for a player who is at home with the speaker. */
export const inPerson = (chats: readonly ChatRow[], place?: StoryRow['place']): StoryRow[] =>
  chats.map(({ id, talkName, leftHeadIcon, conversation = '', hears }) => ({
    id: id - IN_PERSON,
    talker: talkName,
    iconHead: leftHeadIcon.replace(/face$/, hears === 'sad' ? 'talk' : 'smile'),
    conversation,
    ...(hears && { hears }),
    ...(place && { place }),
  }));
