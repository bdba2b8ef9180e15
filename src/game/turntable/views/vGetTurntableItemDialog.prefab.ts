/*
 * Lays out the window for a single prize: its picture before turning rays, its name, its
 * description and a button.
 */
import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { turning } from '@/kit/turning';
import { area, image, mainButton, text } from '@/kit/words';

/**
 * Not closable, so that the player leaves by the button, which lets the owed time pass.
 */
export default windowDialog({ title: '转到了', width: 400, closable: false, gap: 10, padding: { left: 24, right: 24, top: 46, bottom: 28 } }, [
  area({ width: 200, height: 140 }, [turning(image('spriteLight', 200, { ...here, path: '2d/ui/kit/rays' })), image('spriteIcon', 110, here)]),
  text('labelName', 'name'),
  text('labelDesc', 'body', { width: 340, textAlign: 'center' }),
  mainButton('buttonSure', '收下', { width: 180 }),
]);
