import { expect, it, vi } from 'vitest';
import { gameInPieces } from '@/headless';

const { machine, game, cfg } = gameInPieces();
vi.spyOn(console, 'warn').mockImplementation(() => {});
const [TICKET, DAILY] = [7, 8];

it.each([
  [0, [1, 0, 10]],
  [25, [2, 15, 20]],
  [65, [3, 5, 30]],
])('finds the right level for %i experience', (exp, level) => {
  cfg.setAllDbs({ base_attri_db: Object.fromEntries([10, 20, 30].map((needExp, i) => [i, { id: i, attriId: 1, level: i + 1, needExp }])) });
  game.mgrRecord.replaceRolePart(1, {});
  game.mgrGameTimer.loadedRoleId = 1;
  game.mgrBaseAttribute.onLoad();
  game.mgrBaseAttribute.addAttriExp(1, exp);
  expect(game.mgrBaseAttribute.getAttriLevel(1)).toEqual(level);
});

it("items refill by themselves, and the rest of a started interval isn't lost", () => {
  cfg.setAllDbs({
    item_template_db: { [TICKET]: { id: TICKET }, [DAILY]: { id: DAILY } },
    item_recover_db: {
      [TICKET]: { id: TICKET, mode: 1, interval: 300, step: 1, ceiling: 5 },
      [DAILY]: { id: DAILY, mode: 2, interval: 0, step: 2, ceiling: 4 },
    },
  });
  const { mgrPlayer } = game;
  machine.setDate(new Date(2026, 0, 5, 12).getTime());
  mgrPlayer.loadRecord();
  mgrPlayer.addItemAmount(TICKET, 2);
  const after = (seconds: number) => {
    machine.pass(seconds * 1000);
    return [mgrPlayer.getItemAmount(TICKET), mgrPlayer.getItemAmount(DAILY)];
  };
  expect(after(700)).toEqual([4, 0]);
  expect(mgrPlayer.getRecoverRemainTime(TICKET)).toBeCloseTo(200);
  expect(after(200)).toEqual([5, 0]);
  expect(mgrPlayer.getRecoverRemainTime(TICKET)).toBeUndefined();
  // Three days away bring one daily step, and a clock that was set back brings none.
  expect(after(3 * 86_400)).toEqual([5, 2]);
  mgrPlayer.addItemAmount(TICKET, -1);
  machine.setDate(new Date(2026, 0, 2).getTime());
  expect(after(0)).toEqual([4, 2]);
  expect(after(300)).toEqual([5, 2]);
});

it('the shop delivers a pack only if the player can pay for it', () => {
  cfg.setAllDbs({
    item_template_db: { 4: { id: 4, name: '钻石' }, [TICKET]: { id: TICKET, name: '券' } },
    shop_template_db: { 1: { id: 1, order: 1, category: 1, price: 3, priceUnit: 4, payId: '', items: [[TICKET, 2, 1]] } },
  });
  const { mgrPlayer, mgrShop, mgrTip } = game;
  mgrPlayer.loadRecord();
  const held = mgrPlayer.getItemAmount(TICKET);
  const says = vi.spyOn(mgrTip, 'showMsgTip').mockImplementation(() => {});
  mgrShop.requestBuy(1);
  expect([mgrPlayer.getItemAmount(TICKET), says.mock.calls]).toEqual([held, [['[钻石]不足']]]);
  mgrPlayer.addItemAmount(4, 5);
  mgrShop.requestBuy(1);
  expect([mgrPlayer.getItemAmount(TICKET), mgrPlayer.getItemAmount(4)]).toEqual([held + 2, 2]);
});
