/*
 * Checks that scenes can be played in this city: actors live there, places are on the map,
 * motions, faces and items exist, and speech fits its bubble. The names are gathered once from the
 * city plan, and the rules look them up. What a command's content means depends on the command, so
 * the rule for behaviors goes through the commands one by one.
 */
import { motions } from '#art/people/motions';
import { checks } from '#content/checks';
import { people, places, points } from '#content/city/plan';

/** Characters that fit into a bubble. */
const BUBBLE = 16;
/**
 * Takes names from people and places alike, so either can act in a scene.
 */
const cast = new Set([people, places].flatMap((groups) => Object.values(groups).flatMap((group) => group.map(({ name }) => name))));
const known = new Set(Object.values(points).flatMap((group) => Object.keys(group)));

/**
 * A place left out passes; only a name that the map lacks gives a message.
 */
const nowhere = (place: string | undefined) => place !== undefined && !known.has(place) && `goes to ${place}, which is not on the map`;
const unknownMotion = (name: string | undefined) => !(name! in motions) && `wants ${name}, which nobody can do: see art/people/motions.ts`;

export default checks({
  trust_special_item_db: { gives: ['id'], trustId: 'plot_main_task_db' },
  perform_script_db: {
    'behaviors[][]': 'perform_behavior_db',
    rule: ({ place, behaviors }) => nowhere(place) || (behaviors.length === 0 && 'has nothing to show'),
  },
  perform_behavior_db: {
    rule: ({ npcTag, cmdName, cmdContent: [first, second] }, content) => {
      if (!cast.has(npcTag)) return `wants ${npcTag}, who does not live here`;
      // Spreading counts code points, so a simple emoji counts as one. Exactly 16 pass.
      if (cmdName === '播放气泡') return [...first!].length > BUBBLE && `lets somebody say "${first}", and a bubble holds ${BUBBLE} signs`;
      if (cmdName === '播放动作') return unknownMotion(first);
      if (cmdName === '播放表情')
        return (npcTag !== 'role' || !content.row('emote_db', first)) && 'only the son makes faces, and only those of emote_db';
      // Returns only when the item is missing, so that a good item still has its place checked
      // below.
      if (cmdName === '生成物品' && !content.row('item_template_db', second)) return `lays down ${second}, which is no item`;
      // Picking up and fading out are exempt; what else gets this far must name a known place or
      // none.
      return cmdName !== '捡起物品' && cmdName !== '人物渐隐' && nowhere(first);
    },
  },
});
