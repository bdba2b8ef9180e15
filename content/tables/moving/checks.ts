import { checks } from '../../checks';

/** `HEAVY`: type of pieces that only hired movers carry. `MOST_HEAVY`: the most pieces of this type in one flat. */
const HEAVY = 3;
const MOST_HEAVY = 3;
/** Most things that fit into a flat. */
const ROOM = 15;

export default checks({
  house_moving_task_db: {
    storyId: 'story_db',
    rule: ({ things, floor, employeesNum, placeName, fromExp }, content) => {
      const kinds = things.map(([itemId]) => content.row('house_moving_item_db', itemId));
      if (kinds.some((kind) => !kind)) return 'owns something that nobody knows how to carry';
      const heavy = kinds.filter((kind) => kind!.type === HEAVY).length;
      return (
        (things.length > ROOM && `the flat has room for ${ROOM} things`) ||
        (heavy > (fromExp < 0 ? 0 : MOST_HEAVY) && 'nobody could call it a day: too much that only hired men carry') ||
        ((floor < 1 || floor > 5) && 'the house has five floors') ||
        (employeesNum > 3 && 'there are three places in the van') ||
        (placeName.length > 10 && 'the card has room for 10 signs')
      );
    },
  },
  house_moving_item_db: { packageItem: 'house_moving_item_db' },
  love_house_moving_db: { taskId: 'house_moving_task_db', npcId: 'plot_npc_db' },
});
