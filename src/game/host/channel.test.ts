import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('a share and a reminder report their result, and a button disappears once it has succeeded', async () => {
  const play = await newGame({ slot: 1, day: 3, bAsks: true });
  await play.closeAll();
  const tap = async (button: string, agrees: boolean) => {
    play.machine.agree = () => agrees;
    await play.tap(button);
    await play.live({ seconds: 1 });
    return play.tips.at(-1);
  };
  await play.open('vSign7Dialog');
  expect([await tap('次日提醒我', false), play.shows('次日提醒我')]).toEqual(['没有订阅上', true]);
  expect([await tap('次日提醒我', true), play.shows('次日提醒我')]).toEqual(['订阅成功', false]);
  play.machine.setDate(play.machine.now() + 86_400_000);
  expect(play.game.mgrSign.canSubscribe(), 'tomorrow there is another morning to be reminded of').toBe(true);

  await play.closeAll();
  await play.open('vInviteRewardDialog');
  expect(await tap('邀请', false)).toBe('没有分享出去');
  for (let i = 0; i < 3; i++) expect(await tap('邀请', true)).toBe('分享成功');
  expect([play.view('vInviteRewardDialog').labelInviteNum.string, play.shows('vInviteRewardDialog/领取')]).toEqual(['3', true]);
});

it.each([0, 1])('records the day on video only if the host sets b_record_video to 1 (%i)', async (on) => {
  const { mgrCop, mgrChannel, mgrVideoRecorder } = (await newGame({ slot: 1, bAsks: true })).game;
  mgrCop.setRemoteValue('b_record_video', on);
  mgrVideoRecorder.bRecordVideo = false;
  mgrVideoRecorder.startRecordGameVideo(250);
  expect([mgrVideoRecorder.bRecordVideo, mgrChannel.haveVideoRecord()]).toEqual([on === 1, on === 1]);
});

it('reads settings that an older app sends as one text', async () => {
  const { mgrCop } = (await newGame()).game;
  mgrCop.remoteCop = { gridAdRadios: '5|6|7|0|0|0|0' };
  mgrCop.onLoad();
  expect(mgrCop.getNumberValue('gridAdRadio2')).toBe(6);
});
