import { type Inspection, isMissing, isSet, listOf, pairsOf, type TableCheck } from './check';

/** Checks that each kind of brick is made, and wanted by a basket, as often as its stage asks for it. */
export const brickStages: TableCheck = {
  heading: '包工头搬砖关卡',
  run(inspection) {
    const typesOf = (bricks: readonly unknown[]) => bricks.map((brick) => inspection.row('move_brick_brick_db', brick)?.type);
    const baskets = inspection.rows('move_brick_basket_db');
    for (const { id, targets, productionLines, basketGroup } of inspection.rows('contracter_move_brick_stage_db')) {
      const wanted = pairsOf(targets).map(([type]) => type);
      const made = listOf(productionLines).flatMap((line) => listOf(inspection.row('move_brick_product_line_db', line)?.brickId));
      const taken = baskets.filter(({ goup }) => goup === basketGroup).flatMap(({ demand }) => pairsOf(demand).map(([brick]) => brick));
      const places = [
        ['吊篮', taken],
        ['生产线', made],
      ] as const;
      for (const [place, bricks] of places) {
        const lacking = [...wanted];
        for (const type of typesOf(bricks)) if (lacking.includes(type)) lacking.splice(lacking.indexOf(type), 1);
        if (lacking.length === 0) continue;
        inspection.report(`${id} ${place}里面没有所有的目标类型`);
        for (const type of lacking) inspection.report(String(type));
      }
    }
  },
};

/** Kinds of effects [kind, a, b]. `PERSON`: `a` is the id of a person. `PERSONS`: `a` is a type of person. `WITH_TWO`: kinds that need `b`, too. */
const PERSON = 6;
const PERSONS = 7;
const WITH_TWO = [4, 5, PERSON, PERSONS];

export const producerEvents: TableCheck = {
  heading: '制作人事件',
  run(inspection) {
    const known = new Set(inspection.rows('producer_person_db').map(({ type }) => type));
    for (const event of inspection.rows('producer_event_db'))
      for (const [field, effects] of Object.entries(event))
        if (/^(param|selectParam\d)$/.test(field)) checkEffects(event.id, effects, known, inspection);
  },
};

function checkEffects(id: unknown, effects: unknown, known: ReadonlySet<unknown>, { report, row }: Inspection): void {
  for (const [kind, a, b] of pairsOf(effects)) {
    if (isMissing(a) || (WITH_TWO.includes(kind as number) && isMissing(b))) report(`制作人事件表id:${id} param ${effects} 参数不对`);
    if (kind === PERSON && !row('producer_person_db', a)) report(`制作人事件表id:${id} 6 不存在的人物id${a}`);
    if (kind === PERSONS && !known.has(a)) report(`制作人事件表id:${id} 7 不存在的人物类型${a}`);
  }
}

/** Outcomes of a choice on the dragon boat: 1 gives items, 2 moves the boat back, 3 does nothing, 4 moves it ahead. */
const GIFTS = 1;
const NOTHING = 3;

export const dragonBoat: TableCheck = {
  heading: '龙舟事件',
  run({ rows, report }) {
    for (const event of rows('dragon_boat_event_db')) {
      for (const choice of [1, 2]) {
        for (const [outcome] of pairsOf(event[`selectType${choice}`])) {
          if (!isSet(listOf(event[`typeDesc${outcome}`])[choice - 1])) report(`id${event.id}  类型描述${outcome} 选择${choice} 未填`);
          if (outcome === NOTHING) continue;
          const params = pairsOf(event[`typeParam${outcome}_${choice}`]);
          if (params.length === 0) report(`id${event.id}  类型参数${outcome} 选择${choice}  没有`);
          for (const [first, second] of params)
            if (!isSet(first) || (outcome === GIFTS && !isSet(second))) report(`id${event.id}  类型参数${outcome} 选择${choice}  不对头`);
        }
      }
    }
  },
};
