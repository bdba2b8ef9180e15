/*
 * Lays out the phone page on which the player picks one of three guard jobs. Each job becomes a
 * card of the same shape, built by one helper from its node names, title and description, with a
 * button to close the phone below them.
 */
import { phonePage } from '@/kit/phoneApp';
import { area, bubble, column, group, image, okButton, plainButton, say, text } from '@/kit/words';

const JOB = { width: 284, height: 110 } as const;

interface Job<G extends string, P extends string, D extends string, T extends string, B extends string> {
  card: G;
  picture: P;
  does: D;
  hours: T;
  button: B;
}
/**
 * The const type parameters keep each name as a literal, such as 'nodeSGPatrol', instead of
 * widening it to string. The hours text gets no content here, while the description is filled in
 * behind its prefix.
 */
const job = <const G extends string, const P extends string, const D extends string, const T extends string, const B extends string>(
  { card, picture, does, hours, button }: Job<G, P, D, T, B>,
  title: string,
  description: string,
) =>
  group(
    card,
    area(JOB, [
      bubble('inset', [], { ...JOB, x: 0, y: 0 }),
      image(picture, { width: 38, height: 46 }, { x: -114, y: 24 }),
      column([say(title, 'title'), say('接取时间:', 'note', { size: 13 }), text(hours, 'note', { size: 13 })], {
        width: 134,
        height: 63,
        gap: 0,
        items: 'start',
        justify: 'center',
        x: -25,
        y: 22,
      }),
      okButton(button, '接取工作', { width: 92, height: 44, size: 17, x: 91, y: 25 }),
      text(does, 'note', { first: `工作内容:${description}`, width: 264, textAlign: 'left', size: 14, x: 0, y: -30 }),
    ]),
  );

/**
 * The names follow no common pattern: the hours are labelSGPatrolTiming on one card and
 * labelSGParkingTime on another. So they are written out for each job and can't be derived from
 * the card's name.
 */
export default phonePage({ title: '好安心', back: 'buttonSecurityGuardBack', tint: 0x8fb4e0, gap: 6 }, [
  job(
    {
      card: 'nodeSGSecurityPost',
      picture: 'spriteRolePost',
      does: 'labelSGPostContent',
      hours: 'labelSecurityPostlTiming',
      button: 'buttonReceiveSecurityPost',
    },
    '小区保安',
    '认真检查进出小区的人群，看看其中有没有不法分子！',
  ),
  job(
    {
      card: 'nodeSGPatrol',
      picture: 'spriteRolePatrol',
      does: 'labelSGPatrolContent',
      hours: 'labelSGPatrolTiming',
      button: 'buttonREceiveSGPatrol',
    },
    '外出巡逻',
    '负责巡逻街道, 并抓住街上的不良分子!',
  ),
  job(
    { card: 'nodeSGParking', picture: 'spriteRoleParking', does: 'labelSGParkingContent', hours: 'labelSGParkingTime', button: 'buttonSGParking' },
    '停车场保安',
    '指挥进出停车场的车辆，让他们有序的进出停车场！',
  ),
  plainButton('buttonCloseSecurityGuard', '收起手机', { width: 150, height: 44 }),
]);
