import { untimely } from '#content/goods/fitting';
import type { Effect } from '@/game/options/rows';
import { type Content, checks, wordsOf } from '../../checks';

const most = 8;

const lacks = (table: 'story_db' | 'chat_db' | 'perform_script_db', id: number, content: Content): string | undefined =>
  content.row(table, id) ? undefined : `begins ${id}, which is not in ${table}`;

/** Returns what is missing in the tables for an effect, and for everything that follows it. */
function missingIn(effect: Effect, content: Content): string | undefined {
  switch (effect.do) {
    case 'story':
      return [effect.id, ...(effect.turns ?? [])].map((id) => lacks('story_db', id, content)).find(Boolean) ?? missing(effect.after, content);
    case 'chat':
      return lacks('chat_db', effect.id, content) ?? missing(effect.after, content);
    case 'perform':
      return lacks('perform_script_db', effect.script, content) ?? missing(effect.then, content);
    case 'ask':
      return missing([...effect.yes, ...(effect.no ?? [])], content);
    default:
      return undefined;
  }
}
const missing = (effects: readonly Effect[] = [], content: Content): string | undefined =>
  effects.map((effect) => missingIn(effect, content)).find(Boolean);

export default checks({
  fix_NPC_option_db: {
    rule: ({ name, effects }, content) => (name.length > most && `an option has room for ${most} signs: ${name}`) || missing(effects, content),
  },
  fix_NPC_option_condition_db: {
    npcId: 'fix_NPC_feedback_db',
    storyId: 'story_db',
    'option[]': 'fix_NPC_option_db',
    rule: ({ Condition, storyId }, content) => untimely(wordsOf(storyId, content), Condition),
  },
});
