import { checks } from '../../checks';

const most = 8;

export default checks({
  fix_NPC_option_db: { rule: ({ name }) => name.length > most && `an option has room for ${most} signs: ${name}` },
  fix_NPC_option_condition_db: { npcId: 'fix_NPC_feedback_db', storyId: 'story_db', 'option[]': 'fix_NPC_option_db' },
});
