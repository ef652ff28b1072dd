/** After a change of server, every service that stays is as it was when it was made. */
import { expect, test, vi } from 'vitest';
import { getGameObj, getInstance, instanceArr, isRegistered } from '../src/core/registry.ts';
import { Node } from '../src/engine/Node.ts';
import { guard } from '../src/engine/report.ts';
import { forgetPlayer, silence } from '../src/login/reset.ts';
import { BaseControl, hasRedDot } from '../src/ui/BaseControl.ts';
import type { BaseView } from '../src/ui/views/BaseView.ts';
import { allControls, closeAnyView, openAnyView } from './support/anyView.ts';
import { enterGame, type Game } from './support/enterGame.ts';
import { describeFields } from './support/fields.ts';
import { declared } from './support/registered.ts';

/** The frame sets this one, the same for every player. */
const SHARED = 'panelInfo';

/** Red dots and views fill the caches, and ask for what no push brings. Their errors are told by other tests. */
async function useEveryFeature(game: Game): Promise<void> {
  vi.mocked(console.error).mockImplementation(() => {});
  const controls = allControls(declared);
  for (const control of controls) guard('red dot', () => hasRedDot(control));
  for (const { name } of declared.filter(({ kind }) => kind === 'view')) {
    const control = controls.find(({ uiView }) => uiView === name);
    let view: BaseView | undefined;
    guard(name, () => {
      view = openAnyView(name, control);
    });
    await game.settle();
    if (view) closeAnyView(view);
  }
}

const fieldsOf = (service: object) => describeFields(service, (it) => it instanceof Node || it instanceof BaseControl);

/** Puts a new service in the place of one that has stayed, and compares the two. */
function remainsIn(name: string, old: object): string[] {
  const kept = fieldsOf(old);
  silence(old);
  instanceArr.delete(name);
  const fresh = fieldsOf(getGameObj(name)!);
  return [...kept]
    .filter(([field, value]) => field !== SHARED && value !== (fresh.get(field) ?? 'undefined'))
    .map(([field, value]) => `${name}.${field} is still ${value.slice(0, 60)}: move it into playerData()`);
}

test('nothing of the old player stays in a service', async () => {
  const game = await enterGame();
  const services = declared.filter(
    ({ kind, area, name }) => kind === 'service' && area !== 'frame' && isRegistered(name),
  );
  await useEveryFeature(game);
  const before = new Map(instanceArr);

  forgetPlayer();

  const stayed = services.filter(({ name }) => before.has(name) && instanceArr.get(name) === before.get(name));
  const remains = stayed.flatMap(({ name }) => remainsIn(name, before.get(name)!));
  getInstance('UserService').addAllPackListener();
  await game.logInAgain();
  expect(stayed.length).toBeGreaterThan(0);
  expect(remains.join('\n')).toBe('');
});
