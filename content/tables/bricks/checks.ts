/*
 * Keeps shifts on the brick site playable and the job board in order. A rule returns a message
 * when its row breaks it, and `false` otherwise. The stage rule reaches furthest: it follows a
 * stage to its lines, baskets, tools and the first title, so a change in any of those tables can
 * make a stage fail.
 */
import { checks } from '#content/checks';

export default checks({
  move_brick_titlte_db: {
    // A shift begun at 19:00 that takes two hours ends at 21:00 and just passes.
    rule: ({ openEndTime, workUseTime }) => openEndTime + workUseTime > 21 && 'the last shift must end by 21:00, when the day does',
  },
  move_brick_stage_db: {
    'productionLines[]': 'move_brick_product_line_db',
    guideStoryId: 'story_db',
    rule: (stage, content) => {
      // The set of bricks that the lines deliver. Lines `[1, 1]` yield only brick 1, and an id
      // without a row adds nothing.
      const made = new Set(stage.productionLines.flatMap((id) => content.row('move_brick_product_line_db', id)?.brickId ?? []));
      const baskets = content.rows('move_brick_basket_db').filter(({ goup }) => goup === stage.basketGroup);
      if (baskets.length === 0) return `no basket has the group ${stage.basketGroup}`;
      if (baskets.some(({ demand }) => demand.some(([brick]) => !made.has(brick)))) return 'its baskets want bricks that its lines do not make';
      const all = baskets.reduce((sum, { weight }) => sum + weight, 0);
      // Looks only at the first demand of a basket. One with a fixed amount may have up to half
      // the weight of its group: in group 1 the basket of exactly three red bricks has 5 of 10,
      // and 2 × 5 > 10 is false. The default values make an empty demand pass.
      if (baskets.some(({ weight, demand: [[, min, max] = [0, 0, 1]] }) => min === max && 2 * weight > all)) return 'most of its baskets are alike';
      // The first title carries 3, so at `minExp` 0 the largest amounts of a basket may add up to
      // 3 at most. Later stages aren't held to this.
      const load = content.row('move_brick_titlte_db', 1)?.carries ?? 0;
      if (stage.minExp === 0 && baskets.some(({ demand }) => demand.reduce((sum, [, , max]) => sum + max, 0) > load))
        return 'a newcomer carries less than its baskets want';
      const tools = content.rows('move_brick_buff_db').filter(({ group }) => group === stage.buffGroup);
      return tools.length < 3 && 'the foreman brings three tools: its group needs as many';
    },
  },
  move_brick_product_line_db: { 'brickId[]': 'move_brick_brick_db' },
  move_brick_basket_db: {
    'demand[].0': 'move_brick_brick_db',
    // A brick named twice makes the set smaller than the list.
    rule: ({ demand, timeRange }) =>
      new Set(demand.map(([brick]) => brick)).size < demand.length
        ? 'name each brick once'
        : timeRange[0] <= 0 && 'give it time, or it leaves at once',
  },
  job_agent_jobs_db: {
    jobId: 'job_base_info_db',
    optionId: 'fix_NPC_option_db',
    rule: ({ id, hour, hours, optionId = 0 }, content) => {
      // A job that pays in goods may stand anywhere on the board.
      if (!hour) return false;
      // A job without working hours at its door falls back to the lower bound, which passes the
      // next test.
      const atItsDoor = content.row('fix_NPC_option_db', optionId)?.work?.hour ?? hour[0];
      if (atItsDoor < hour[0] || atItsDoor > hour[1]) return `an hour of it brings ${atItsDoor} at its own door`;
      // Compares the best hourly pay times the hours. The brick job brings 70 × 6 = 420 and the
      // breakfast stall 95 × 3 = 285, so the stall may have the higher id. Equal products pass
      // too.
      const { length } = content
        .rows('job_agent_jobs_db')
        .filter((other) => other.id < id && other.hour && other.hour[1] * other.hours < hour[1] * hours);
      return length > 0 && 'it brings more in a day than a notice before it: give it a lower id';
    },
  },
});
