/*
 * Logs each enter, execute and exit call of two states to check their order and the time they get.
 */
import { expect, it } from 'vitest';
import { SFSM } from './SFSM';

it('changes its state in the next update, also while `timeScale` is 0', () => {
  const said: string[] = [];
  const machine = new SFSM();
  for (const id of [1, 2])
    machine.rgState(
      id,
      () => {
        said.push(`in ${id}`);
        if (id === 1) machine.setNextState(2);
      },
      (dt) => said.push(`do ${id} ${dt}`),
      () => said.push(`out ${id}`),
    );
  machine.update(1);
  expect(said).toEqual([]);
  machine.setNextState(1);
  // Enters state 1 and executes it in the same update. Its request for state 2 has to wait for the
  // next one.
  machine.update(0);
  expect(said).toEqual(['in 1', 'do 1 0']);
  machine.timeScale = 0;
  machine.update(5);
  // State 2 is already current, so this causes no exit or new entry, just another `do 2 0`.
  machine.setNextState(2);
  machine.update(5);
  expect(said.slice(2)).toEqual(['out 1', 'in 2', 'do 2 0', 'do 2 0']);
  expect([machine.getLastState(), machine.getCurState()]).toEqual([1, 2]);
  // An unknown state does not end the present one.
  machine.setNextState(9);
  machine.update(1);
  expect(said).toHaveLength(6);
  expect(machine.getCurState()).toBe(2);
});
