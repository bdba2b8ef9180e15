import { expect, it } from 'vitest';
import { workTime } from '../../test/workTime';
import { EDIT, EditBox } from './editBox';
import { engine } from './engine';
import { Node } from './node';
import { NodePlatform } from './platform/nodePlatform';
import { usePlatform } from './platform/platform';

usePlatform(new NodePlatform());
engine.start();
function box(fields: Partial<EditBox> = {}) {
  const node = engine.canvas.addChild(new Node().setContentSize(200, 40));
  const edit = Object.assign(node.addComponent(EditBox), { placeholder: '输入兑换码', ...fields });
  const said: string[] = [];
  for (const [name, type] of Object.entries(EDIT)) node.on(type, () => said.push(name));
  return { edit, said };
}

it('a text box takes what the player types after a tap, and only one box has the keyboard at a time', () => {
  const { edit, said } = box({ maxLength: 4 });
  expect(edit.label.lines).toEqual(['输入兑换码']);
  engine.touches.began(1, edit.node.toWorld());
  engine.touches.ended(1, edit.node.toWorld());
  edit.type('永兴\n2024');
  expect([edit.string, edit.label.lines]).toEqual(['永兴 2', ['永兴 2']]);
  const other = box();
  other.edit.edit();
  expect([edit.isEditing, said]).toEqual([false, ['began', 'changed', 'ended']]);
  other.edit.enter();
  expect(other.said).toEqual(['began', 'entered', 'ended']);
});

it('a text box holds a whole saved game, and lays out only the visible part', () => {
  const { edit } = box({ multiline: true, maxLength: Number.POSITIVE_INFINITY });
  const save = 'x'.repeat(3_000_000);
  const started = workTime();
  edit.string = save;
  expect(edit.string).toBe(save);
  expect(workTime() - started).toBeLessThan(200);
});
