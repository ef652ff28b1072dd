/** After a change of server, nothing of the old player is left in services or in modules. */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { Freshness, FreshnessOf } from '../src/core/Freshness.ts';
import { classOf, getGameObj, getInstance, instanceArr, isRegistered } from '../src/core/registry.ts';
import { SocketControl } from '../src/core/SocketControl.ts';
import { TimeUtil } from '../src/core/TimeUtil.ts';
import { Node } from '../src/engine/Node.ts';
import { guard } from '../src/engine/report.ts';
import { forgetPlayer, silence } from '../src/login/reset.ts';
import { BaseControl, hasRedDot } from '../src/ui/BaseControl.ts';
import type { BaseView } from '../src/ui/views/BaseView.ts';
import { allControls, closeAnyView, openAnyView } from './support/anyView.ts';
import { enterGame, type Game } from './support/enterGame.ts';
import { takeWhatIsOffered } from './support/everyWindow.ts';
import { describeFields } from './support/fields.ts';
import { declared } from './support/registered.ts';

/** A field that the frame sets alike for every player. */
const SHARED = 'panelInfo';

/** Opens all views and works out all red dots, which fills the caches. Their errors are other tests' affair. */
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

/** Objects that forget everything at the next login. */
const isFreshness = (it: object) => it instanceof Freshness || it instanceof FreshnessOf;
const fieldsOf = (service: object) =>
  describeFields(service, (it) => it instanceof Node || it instanceof BaseControl || isFreshness(it));

/** Puts a new service in the place of one that has outlived its player, and tells what the old one still knew. */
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
  await takeWhatIsOffered(game);
  await useEveryFeature(game);
  const before = new Map(instanceArr);

  forgetPlayer();

  const staying = new Set<object>([SocketControl, ...instanceArr.values()]);
  const called = [TimeUtil.timerArray, TimeUtil.upDateArr, TimeUtil.zeroPointArr].flatMap((list) => [...list.keys()]);
  const forgotten = called.filter((it) => !staying.has(it)).map((it) => it.constructor.name);
  const stayed = services.filter(({ name }) => before.has(name) && instanceArr.get(name) === before.get(name));
  const remains = stayed.flatMap(({ name }) => remainsIn(name, before.get(name)!));
  getInstance('UserService').addAllPackListener();
  await game.logInAgain();
  expect(stayed.length).toBeGreaterThan(0);
  expect(remains.join('\n')).toBe('');
  expect(forgotten, 'the clock still calls these parts of services that have gone').toEqual([]);
});

/** Fields and variables that outlive a player on purpose, or are set anew for the next one. */
const MAY_STAY = [
  'FightService.#lastLog',
  'PropParsingTools.made',
  'PropParsingTools.initCall',
  'PropParsingTools.addTipCall',
  'NavStuffBarControl.isSetData',
  'common in game/hero/power/shares.ts',
  'paidFor in game/activity/stateItems.ts',
];

const CLASS = /^(?:export )?(?:abstract )?class (\w+)[^\n]*\{\n([\s\S]*?)^\}/gm;
/** A field that can be set, or that begins as an empty list, map or set. */
const CHANGING_FIELD =
  /^ {2}(?:protected |private )?(?:(#?\w+)[?!]?(?::| =)|readonly (#?\w+)\b.*= (?:new (?:Map|Set)(?:<.*>)?\(\)|\[\]);)/gm;
const CHANGING_STATIC = /^ {2}static (#?\w+)[?!]?(?::| =)/gm;
const VARIABLE = /^(?:export )?let (\w+)/gm;

const namesIn = (source: string, pattern: RegExp): string[] =>
  [...source.matchAll(pattern)].map((it) => it[1] ?? it[2]!);

/** The classes of features, which outlive a player, and all classes that they extend. */
function lastingClasses(): Set<string> {
  const layers = (type: object): string[] =>
    type instanceof Function && type.prototype instanceof BaseControl
      ? [type.name, ...layers(Object.getPrototypeOf(type))]
      : [];
  return new Set(declared.flatMap(({ name }) => (isRegistered(name) ? layers(classOf(name)) : [])));
}

// The test above doesn't tap everything, so this one reads the code.
test('what a tap could change stands in playerData, unless it ends with the player', () => {
  const lasting = lastingClasses();
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .map((it) => it.replaceAll('\\', '/'))
    .filter((it) => /^game.*(?<!\.test)\.ts$/.test(it));
  const changing = files.flatMap((file) => {
    const source = readFileSync(`src/${file}`, 'utf8');
    const fields = [...source.matchAll(CLASS)].flatMap(([, name = '', body = '']) =>
      [...namesIn(body, CHANGING_STATIC), ...(lasting.has(name) ? namesIn(body, CHANGING_FIELD) : [])].map(
        (field) => `${name}.${field}`,
      ),
    );
    return [...fields, ...namesIn(source, VARIABLE).map((name) => `${name} in ${file}`)];
  });
  expect(changing.sort(), 'these outlive a change of server: move new ones into playerData()').toEqual(
    MAY_STAY.toSorted(),
  );
});
