/*
 * Checks the phone's music and the messages of its chat app, whose rows point to each other
 * through nextIds.
 */
import { checks, loops } from '#content/checks';

export default checks({
  phone_music_db: { musicId: 'sound_db' },
  plot_chat_db: {
    npcId: 'plot_npc_db',
    'nextIds[]': 'plot_chat_db',
    effectOptionId: 'fix_NPC_option_db',
    preTaskId: 'plot_main_task_db',
    needTaskId: 'plot_main_task_db',
    // Reports just the first problem found, in this order. A missing text counts as length 0, and
    // a message of exactly 40 signs still passes. Loops are searched from the first message of a
    // talk, and an id without a row ends the path.
    rule: ({ id, bFirst, bPlayer, content, title, needTaskId, tip }, { row }) =>
      (content?.length ?? 0) > 40
        ? `a message is longer than 40 signs: ${content}`
        : bPlayer && !title
          ? 'the player says it, and its button has no title'
          : (title?.length ?? 0) > 8
            ? `a button is longer than 8 signs: ${title}`
            : needTaskId && !tip
              ? 'it waits for a task, and tip does not say so'
              : bFirst && loops(id, (one) => row('plot_chat_db', one)?.nextIds ?? []) && 'the talk comes back to where it was',
  },
});
