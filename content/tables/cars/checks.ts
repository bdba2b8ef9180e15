import { checks } from '#content/checks';
import type { SelectRow } from '@/game/cars/rows';

const [MOST_ASKED, MOST_ANSWERED, MOST_SAID] = [34, 13, 22];

const tooLong = ({ content, why }: { content: string; why: string }) =>
  (content.length > MOST_ASKED && `a question has room for ${MOST_ASKED} signs`) ||
  (why.length > MOST_SAID && `the coach says ${MOST_SAID} signs at most`);
const crowded = (row: SelectRow) =>
  tooLong(row) ||
  ([row.select1, row.select2, row.select3, row.select4].some((says) => says.length > MOST_ANSWERED) &&
    `an answer has room for ${MOST_ANSWERED} signs`);

export default checks({
  driving_coach_dialogue_db: { storyId: 'story_db', 'optionIds[]': 'fix_NPC_option_db' },
  driving_test_config_db: {
    test1TipChatId: 'plot_chat_db',
    test2TipChatId: 'plot_chat_db',
    test3TipChatId: 'plot_chat_db',
    test4TipChatId: 'plot_chat_db',
  },
  driving_test_test1_judgement_db: { rule: tooLong },
  driving_test_test1_select_db: { rule: crowded },
  driving_test_test4_judgement_db: { rule: tooLong },
  driving_test_test4_select_db: { rule: crowded },
});
