import { area, bubble, group, icon, text } from '@/kit/words';

/** The hint about the news, below the radio button. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeNews',
    bubble('speech', [icon('studio-microphone', 22), text('labelNews', 'title')], {
      row: true,
      gap: 6,
      padding: { left: 12, right: 14, top: 7, bottom: 9 },
    }),
    { x: 0, y: 0, hidden: true },
  ),
]);
