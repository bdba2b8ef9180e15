import { checks } from '../../checks';

const most = (text: string | undefined, signs: number, what: string) =>
  (text?.length ?? 0) > signs && `${what} is longer than ${signs} signs: ${text}`;

export default checks({
  story_db: {
    'optionJumpId[]': 'story_db',
    continueJumpId: 'story_db',
    soundId: 'sound_db',
    rule: (row) =>
      most(row.conversation ?? row.narrator, 60, 'a line') || row.textOptionTitles?.map((title) => most(title, 8, 'an option')).find(Boolean),
  },
  chat_db: {
    'optionJumpIds[]': 'chat_db',
    soundId: 'sound_db',
    rule: (row) =>
      most(row.conversation, 40, 'a message') || (!row.bOver && !row.optionJumpIds?.length && 'the chat ends here, but bOver is not set'),
  },
});
