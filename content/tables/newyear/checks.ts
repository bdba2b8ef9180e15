/*
 * Checks the New Year tables, above all the script of the gala. References must lead to existing
 * rows, a script must open and close with the curtain, and spoken lines must fit their bubbles.
 */
import { checks } from '#content/checks';
import { points } from '@/game/newyear/gala/boards';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Most characters in a speech bubble on the stage, and in a call from the audience. */
const [BUBBLE, CALL] = [16, 14];

export default checks({
  inCode: {
    gives: [Item.ITEM_ID_DRAGON_LIGHT_GIFT],
    wants: [Item.ITEM_ID_BLESS_FLOWER, Item.ITEM_ID_DRAGON_LIGHT_GIFT, Item.ITEM_ID_DRAGON_WOOD, Item.ITEM_ID_YEAR2024_RED_ENVELOPE],
  },
  year2024_gala_time_db: { scriptId: 'year2024_gala_script_db' },
  year2024_gala_performers_db: { spineId: 'spine_db' },
  year2024_gala_script_db: {
    'behaviors[][]': 'year2024_gala_behavior_db',
    rule: ({ behaviors }, { rows }) => {
      const all = rows('year2024_gala_behavior_db');
      // Turns each beat from a list of ids into a list of behaviors. The `!` relies on every id
      // having a row, which the reference check on `behaviors[][]` covers.
      const beats = behaviors.map((ids) => ids.map((id) => all.find((row) => row.id === id)!));
      if (beats[0]?.[0]?.cmdName !== '幕布收起' || beats.at(-1)?.[0]?.cmdName !== '幕布盖下') return 'does not begin and end with the curtain';
      // Somebody may act only once in a beat. Rows without a performer count under their negated
      // id: performers 3, 0 and 0 in rows 7, 8 and 9 give 3, -8 and -9, three keys for three rows.
      // With performer 3 twice, the set is smaller than the beat, which is then reported.
      const torn = beats.find((beat) => new Set(beat.map(({ performerId, id }) => performerId || -id)).size < beat.length);
      return torn !== undefined && `asks two things at once of somebody: ${torn.map(({ id }) => id).join()}`;
    },
  },
  year2024_gala_behavior_db: {
    // The first entry of `cmdContent` is a point for the two position commands and the text for a
    // bubble. A text of 16 characters passes, one of 17 doesn't.
    rule: ({ cmdName, cmdContent: [first = ''], calls = '' }) =>
      ((cmdName === '设置位置' || cmdName === '移动位置') && !(first in points) && `leads to ${first}, which is nowhere`) ||
      (cmdName === '播放气泡' && first.length > BUBBLE && 'is too long for a bubble') ||
      (calls.length > CALL && 'is too long to be called'),
  },
  year2024_gala_hudong_option_db: { gives: ['rewards[].0'], rule: ({ optionTitle }) => optionTitle.length > BUBBLE && 'is too long for a bubble' },
  year2024_base_config_db: { gives: ['getRedPacketPropWeights[].0'] },
  year2024_personal_progress_reward_db: { gives: ['reward.0'] },
  year2024_server_progress_reward_db: { gives: ['reward.0'] },
  year2024_task_db: { gives: ['rewards[].0'] },
});
