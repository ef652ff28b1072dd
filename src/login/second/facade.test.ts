/*
 * Checks how the facade answers while a feature has no service, how `setFunByName` puts the
 * service's own function in its place, and which calls are kept until then. The tests share one
 * registry, so the facade's instance is taken out after each test to keep functions set in one
 * from answering in the next.
 */
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { getInstance, instanceArr } from '../../core/registry.ts';
import { setFunByName } from './PublicGame2Fun.ts';

let warned: MockInstance;
beforeEach(() => {
  warned = vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  warned.mockRestore();
  instanceArr.delete('PublicGame2Fun');
});

const totems = { owned: 4, getTotemNumById: (_id: number) => 0 };
// Reads `this`, so the answer 4 comes only if the facade calls the function on `totems`.
totems.getTotemNumById = function (this: typeof totems) {
  return this.owned;
};

test('a locked feature answers until its service is there, and again when that has gone', () => {
  const facade = getInstance('PublicGame2Fun');
  const answers = () => [facade.isMaidRun(), facade.getTotemNumById(1)];
  expect(answers()).toEqual([false, 0]);
  setFunByName('PublicGame2Fun', 'getTotemNumById', totems);
  expect(answers()).toEqual([false, 4]);
  facade.forget(totems);
  expect(answers()).toEqual([false, 0]);
});

test('what counts waits for its service, unless a new login has told of it', () => {
  const facade = getInstance('PublicGame2Fun');
  const user = { userData: { login: 1 } };
  instanceArr.set('UserService', user as never);
  facade.refreshTotem(1, 1);
  // A new `userData` object means a new login: the kept call [1, 1] is dropped, and only [2, 5] is
  // delivered.
  user.userData = { login: 2 };
  facade.refreshTotem(2, 5);
  const refreshTotem = vi.fn();
  setFunByName('PublicGame2Fun', 'refreshTotem', { refreshTotem });
  facade.catchUp();
  // The second call has to find nothing left, otherwise [2, 5] would be counted twice.
  facade.catchUp();
  expect(refreshTotem.mock.calls).toEqual([[2, 5]]);
  instanceArr.delete('UserService');
});

test('a name that the facade lacks changes nothing', () => {
  setFunByName('PublicGame2Fun', 'noSuchName' as never, { noSuchName: () => 1 } as never);
  setFunByName('PublicGame2Fun', 'isMaidRun', undefined as never);
  expect(warned.mock.calls.flat()).toEqual(['设置noSuchName失败', '设置isMaidRun失败']);
  expect('noSuchName' in getInstance('PublicGame2Fun')).toBe(false);
});
