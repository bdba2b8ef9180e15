import type { Effect } from '@/game/options/rows';
import { type Content, checks } from '../../checks';

const most = 8;

/** What an option sets going has to be there, also when it comes only after something else. */
function missing(effects: readonly Effect[], content: Content): string | undefined {
  const lacks = (table: 'story_db' | 'chat_db' | 'perform_script_db', id: number) =>
    content.row(table, id) ? undefined : `begins ${id}, which is not in ${table}`;
  for (const effect of effects) {
    const complaint =
      effect.do === 'story'
        ? (lacks('story_db', effect.id) ?? missing(effect.after ?? [], content))
        : effect.do === 'chat'
          ? (lacks('chat_db', effect.id) ?? missing(effect.after ?? [], content))
          : effect.do === 'perform'
            ? (lacks('perform_script_db', effect.script) ?? missing(effect.then ?? [], content))
            : effect.do === 'ask'
              ? missing([...effect.yes, ...(effect.no ?? [])], content)
              : undefined;
    if (complaint) return complaint;
  }
  return undefined;
}

export default checks({
  fix_NPC_option_db: {
    rule: ({ name, effects }, content) => (name.length > most && `an option has room for ${most} signs: ${name}`) || missing(effects, content),
  },
  fix_NPC_option_condition_db: { npcId: 'fix_NPC_feedback_db', storyId: 'story_db', 'option[]': 'fix_NPC_option_db' },
});
