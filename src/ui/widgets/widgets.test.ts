/*
 * Tests pooled widgets, numbers built from digit pictures, and figures whose files come late. Most
 * of the loading tests put a stub in place of loader.fetch, wait for loader.idle, and then move
 * the engine's clock by hand with passTime, so a test decides when files arrive and how far an
 * action has played. The loader and the stage are shared by the tests, so the real fetch is put
 * back and the stage emptied after each one.
 */
import { Texture } from 'pixi.js';
import { afterEach, expect, test, vi } from 'vitest';
import { ObjectPool } from '../../core/ObjectPool.ts';
import { HBox } from '../../engine/Box.ts';
import { loader } from '../../engine/Loader.ts';
import { Node } from '../../engine/Node.ts';
import { passTime } from '../../engine/timer.ts';
import { stage } from '../stage.ts';
import { BitmapFontUi } from './BitmapFontUi.ts';
import { DB, DBManager } from './DB.ts';
import { FntCMD } from './FntCMD.ts';
import { Img } from './Img.ts';
import { Label } from './Label.ts';

const { fetch } = loader;
afterEach(() => {
  loader.fetch = fetch;
  // Some tests leave their figures on the stage and rely on this line to take them off.
  stage.removeChildren();
});

test('a picture out of the pool shows nothing of its last use', () => {
  const image = ObjectPool.pop(Img, 'a.png');
  const child = image.addChild(ObjectPool.pop(Label));
  // Each value differs from the default expected below, so a field that kept its old value would
  // show up.
  Object.assign(image, { gray: true, sizeGrid: '4,4,4,4', left: 5, width: 80, scale: 2, name: 'icon' });
  const tapped = vi.fn();
  image.on('tap', tapped);
  ObjectPool.push(image);
  // The second push must have no effect. If the pool held the image twice, the last pop of this
  // test would hand out a picture that is still in use.
  ObjectPool.push(image);
  const again = ObjectPool.pop(Img);
  expect(again).toBe(image);
  const { gray, sizeGrid, left, hasWidth, scale, name, skin, numChildren } = again;
  expect([gray, sizeGrid, left, hasWidth, scale, name, skin, numChildren]).toEqual([
    false,
    '',
    undefined,
    false,
    1,
    '',
    '',
    0,
  ]);
  // The label went back together with its parent. The next test finds the same empty selfClassName
  // on a label that the pool then hands out again.
  expect(child.selfClassName).toBe('');
  expect(ObjectPool.pop(Img)).not.toBe(image);
});

test('pooled widgets survive the end of the tree that holds them', () => {
  const warned = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const panel = stage.addChild(new Node());
  const label = panel.addChild(ObjectPool.pop(Label));
  label.text = '云中君';
  panel.destroy();
  // Neither the end of the parent nor a direct destroy may really destroy a pooled widget: it goes
  // to the pool, and the next pop gets it.
  label.destroy();
  expect([label.destroyed, label.selfClassName]).toEqual([false, '']);
  expect(ObjectPool.pop(Label)).toBe(label);
  warned.mockRestore();
});

test('a number keeps its pictures and changes only the difference', () => {
  const [box, number] = [new HBox(), new BitmapFontUi()];
  const paths = () => box.children.map((it) => (it as Img).skin.replace(FntCMD.PROP_WHITE, ''));
  number.rushFntHBox(box, '12/45', FntCMD.PROP_WHITE);
  const [first] = box.children;
  // Every character has a picture of its own, the slash too.
  expect(box.numChildren).toBe(5);
  number.rushFntHBox(box, 7, FntCMD.PROP_WHITE);
  // Going from five characters to one drops four pictures and keeps the first.
  expect(box.children).toEqual([first]);
  number.pushLabel();
  expect(paths()).toEqual([]);
});

test('a number shows nothing of the one before while its own digits are on their way', async () => {
  loader.fetch = async () => new Response('');
  // The response has an empty body, so decoding is replaced as well and yields the white texture.
  const decoded = vi.spyOn(loader.decode, 'picture').mockResolvedValue(Texture.WHITE);
  const [box, number] = [new HBox(), new BitmapFontUi()];
  const shown: string[] = [];
  // A picture without a skin gives an empty name, so three waiting digits read as two blanks.
  const look = () => shown.push(box.children.map((it) => (it as Img).skin.replace(FntCMD.POWER, '')).join(' '));
  // The order matters: 72 needs digits that 165 did not load, so it starts blank, while 56 uses
  // the 5 and 6 that are already there and shows at once.
  for (const power of [165, 72, 56]) {
    number.rushFntHBox(box, power, FntCMD.POWER);
    look();
    await vi.waitFor(() => expect(loader.idle).toBe(true));
    look();
  }
  expect(shown).toEqual(['  ', '1.png 6.png 5.png', ' ', '7.png 2.png', '5.png 6.png', '5.png 6.png']);
  number.pushLabel();
  decoded.mockRestore();
});

test('a number that is longer than its box is written smaller, and the next one is as large as ever', async () => {
  loader.fetch = async () => new Response('');
  const decoded = vi.spyOn(loader.decode, 'picture').mockResolvedValue(Texture.WHITE);
  const [box, number] = [new HBox(), new BitmapFontUi()];
  // Room for four digits: eight of them are scaled by 4 / 8 = 0.5, and two fit at scale 1.
  box.width = 4 * Texture.WHITE.width;
  const scales: number[] = [];
  for (const power of ['98765432', '12']) {
    number.rushFntHBox(box, power, FntCMD.CHAPTER);
    await vi.waitFor(() => expect(loader.idle).toBe(true));
    scales.push(box.children[0]!.scale);
  }
  expect(scales).toEqual([0.5, 1]);
  number.pushLabel();
  decoded.mockRestore();
});

/** A figure with one action of 100 ms, which arrives when the test says so. */
function slowFigure() {
  // Only a placeholder for the type: a promise runs its executor at once, so arrive is the real
  // resolver before it can be called.
  let arrive = (): void => {};
  const arrived = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const file = {
    parts: [{ name: 'body', at: [0, 0] }],
    actions: { atk: { ms: 100, keys: {}, events: [[50, 'eatk1']] } },
  };
  loader.fetch = async (url) => {
    // Requests made before arrive wait here; later ones pass straight through, because the promise
    // stays resolved.
    await arrived;
    // Only the figure's file is found. Its pictures get a 404, so the action has to run without
    // them.
    return url.endsWith('.sk') ? new Response(JSON.stringify(file)) : new Response('', { status: 404 });
  };
  return async () => {
    arrive();
    await vi.waitFor(() => expect(loader.idle).toBe(true));
    passTime(50);
  };
}

test('a figure plays what was asked for last, once it is there', async () => {
  const arrive = slowFigure();
  const heard: string[] = [];
  const figure = DBManager.createDragonByName('image/HeroAction/a1.sk');
  figure.setCompleteHandler(() => heard.push('end'));
  figure.setEventHandler((name: string) => heard.push(name));
  // Before the file is there, even 'stand', which it does not contain, is accepted. The later
  // 'atk' replaces it and runs once, hence one event and one end.
  expect([figure.play('stand'), figure.play('atk', false)]).toEqual([true, true]);
  stage.addChild(figure);
  await arrive();
  passTime(200);
  expect(heard).toEqual(['eatk1', 'end']);
  const told = vi.spyOn(console, 'log').mockImplementation(() => {});
  // With the file loaded, an action that it lacks is refused.
  expect(figure.play('dance')).toBe(false);
  expect(heard.at(-1)).toBe('end');
  told.mockRestore();
});

test('a figure and a number that were lost on their way come by themselves', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  loader.fetch = () => Promise.reject(new TypeError('Failed to fetch'));
  const heard: string[] = [];
  const figures = [true, false].map((loop) => {
    const figure = stage.addChild(DBManager.createDragonByName('image/HeroAction/a3.sk'));
    figure.setCompleteHandler(() => heard.push('end'));
    figure.play('atk', loop);
    return figure;
  });
  const [box, number] = [new HBox(), new BitmapFontUi()];
  number.rushFntHBox(box, 34, FntCMD.DISCOUNT);
  const settle = async () => {
    await vi.waitFor(() => expect(loader.idle).toBe(true));
    passTime(50);
  };
  await settle();
  const digits = () => box.children.map((it) => (it as Img).skin.replace(FntCMD.DISCOUNT, ''));
  // An action whose figure is missing counts as finished, and a number without its digits shows nothing.
  expect([heard, digits()]).toEqual([
    ['end', 'end'],
    ['', ''],
  ]);
  // This stub answers the digits with a 404, and that is enough for their skins to be set, whereas
  // the rejected fetch left them empty.
  await slowFigure()();
  // Has the failed files asked for again; the test repeats neither play nor rushFntHBox.
  loader.askNow();
  await settle();
  // Attached only now, so that events from the time of recovery are not counted.
  for (const figure of figures) figure.setEventHandler((name) => heard.push(name));
  passTime(100);
  expect([heard, digits()]).toEqual([
    ['end', 'end', 'eatk1'],
    ['3.png', '4.png'],
  ]);
  vi.restoreAllMocks();
});

test('a figure that was given back while its file was loading stays empty', async () => {
  const arrive = slowFigure();
  const figure = stage.addChild(DBManager.createDragonByName('image/HeroAction/a2.sk'));
  ObjectPool.push(figure);
  const next = ObjectPool.pop(DB);
  // The file arrives when the figure already has its next user, who must not receive it.
  await arrive();
  expect([next === figure, next.mc, next.source]).toEqual([true, undefined, '']);
});
