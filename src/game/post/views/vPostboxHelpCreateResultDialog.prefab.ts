/*
 * Lays out the window that tells how building a help group ended. Success and failure are separate
 * named groups, each with its own picture, and the dialog class shows one of them. The OK button
 * lies outside both, so it serves either outcome.
 */
import { windowDialog } from '@/kit/screens';
import { column, group, mainButton, picture, plainButton, row, say, text } from '@/kit/words';

/**
 * Shared by both pictures, so the window keeps the same picture area whichever outcome is shown.
 */
const size = { width: 440, height: 236 } as const;

export default windowDialog({ title: '互助组', width: 500, gap: 14 }, [
  group(
    'nodeSuccess',
    column(
      [
        picture('game/helpGroup/built', size),
        say('盖好了！您就是组长。明天就有人来敲门。', 'title'),
        row([text('labelGuildId', 'bigNumber'), plainButton('buttonCopyGuildId', '复制', { width: 86, height: 46 })], { gap: 14 }),
      ],
      { gap: 8 },
    ),
  ),
  group('nodeFail', column([picture('game/helpGroup/unbuilt', size), say('这回没盖成，材料会退回背包。', 'title')], { gap: 8 })),
  mainButton('buttonOk', '好的', { width: 190, height: 56 }),
]);
