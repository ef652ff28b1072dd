/*
 * Checks how pictures are followed, queued, kept and let go, from the `Image` node down to the
 * shared loader. The loader's `fetch` and `decode.picture` are replaced, so a picture's width
 * comes from the digits in its name and a test can tell by a node's width which picture it shows.
 * Loaded pictures outlive a test, which is why the tests mostly use names of their own. The usual
 * course is to set a skin, look at once, call `arrive` and look again.
 */
import { Texture, TextureSource } from 'pixi.js';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { Image } from './Image.ts';
import { List } from './List.ts';
import { loader } from './Loader.ts';
import { Node } from './Node.ts';
import { followPicture, textureFor } from './pictures.ts';
import { Stage } from './Stage.ts';
import { SheetHold } from './sheets.ts';
import { passTime } from './timer.ts';

const { fetch, decode } = loader;
const decodePicture = decode.picture;
const asked: string[] = [];
/** Pictures are as wide as their name says; there is none called "missing". */
beforeEach(() => {
  asked.length = 0;
  loader.fetch = async (url) => {
    asked.push(url);
    // "res/10.png" becomes the body "10" and so a picture 10 wide.
    return new Response(url.replace(/\D/g, ''), { status: url.includes('missing') ? 404 : 200 });
  };
  decode.picture = async (response) => {
    const width = Number(await response.text());
    return new Texture({ source: new TextureSource({ width, height: 10 }) });
  };
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
// The loader is one shared object, so the replaced functions have to be put back.
afterAll(() => {
  loader.fetch = fetch;
  decode.picture = decodePicture;
  vi.restoreAllMocks();
});
async function arrive(): Promise<void> {
  await vi.waitFor(() => expect(loader.idle).toBe(true));
  // An idle loader is not enough: `loaded` for a picture that was already there comes later than
  // the skin is set, so time moves on by a step as well.
  passTime(17);
}

// Each skin gives two widths, one right after it is set and one after loading. In the first row
// 20.png still shows 10 and then 20, and the missing one still shows 20 and then 0. In the second,
// image/11.png is 11 at once when it returns, as it is still loaded. In the third, one side of the
// change under "image/" is enough to empty the node.
test.each([
  ['a button keeps its look until the next one is there', ['10.png', '20.png', 'missing.png'], [0, 10, 10, 20, 20, 0]],
  ['a face goes at once', ['image/11.png', 'image/21.png', 'image/11.png'], [0, 11, 0, 21, 11, 11]],
  ['so does an empty place', ['12.png', 'image/22.png', '32.png'], [0, 12, 0, 22, 0, 32]],
])('%s', async (_, skins, expected) => {
  const image = new Image();
  const widths: number[] = [];
  for (const skin of skins) {
    image.skin = skin;
    widths.push(image.width);
    await arrive();
    widths.push(image.width);
  }
  expect(widths).toEqual(expected);
});

test('a cell that takes another row shows nothing of the row before', async () => {
  const list = new Stage().addChild(new List());
  list.size(200, 100).repeatX = 1;
  const rows = Array.from({ length: 40 }, (_, i) => `${1000 + i}.png`);
  const makeCell = () => Object.assign(new Image(), { height: 50 });
  list.show(rows, makeCell, (cell, skin) => Object.assign(cell, { skin }));
  await arrive();
  list.scrollTo(20);
  const shown = () => (list.cellAt(20) as Image).width;
  // These skins lie outside "image/", so setting the skin alone would leave the old row's picture
  // in a reused cell until 1020.png arrives.
  expect(shown()).toBe(0);
  await arrive();
  expect(shown()).toBe(1020);
});

test('what lies on top is loaded first, and what is hidden last', async () => {
  const stage = new Stage();
  const [city, story] = [stage.addChild(new Node()), stage.addChild(new Node())];
  const show = (into: Node, skin: string, visible = true) => {
    into.addChild(Object.assign(new Image(), { skin, visible }));
  };
  // Six pictures go out ahead of the rest, so the four that follow have to wait and can be put in
  // order.
  for (let i = 1; i <= 6; i++) show(city, `${50 + i}.png`);
  show(city, '61.png', false);
  show(city, '62.png');
  show(story, '63.png');
  show(story, '64.png');
  await arrive();
  // The later branch of the stage wins over the earlier one, though its pictures were wanted last;
  // 61.png was wanted before 62.png but is hidden.
  expect(asked.slice(6)).toEqual(['res/63.png', 'res/64.png', 'res/62.png', 'res/61.png']);
});

test('every picture tells that it is loaded, also one that was there', async () => {
  const heard: string[] = [];
  const show = (skin: string) => {
    const image = new Image();
    image.skin = skin;
    image.on('loaded', () => heard.push(skin));
  };
  show('30.png');
  await arrive();
  show('30.png');
  show('missing.png');
  // The second 30.png is loaded already, yet its event doesn't fire inside the setter; a listener
  // added after the skin still hears it. The missing picture never reports.
  expect(heard).toEqual(['30.png']);
  await arrive();
  expect(heard).toEqual(['30.png', '30.png']);
});

test('a missing picture is asked for again, but not all the time', async () => {
  // The first round asks, the second finds the picture known as missing, and the third asks again
  // after 20 seconds: two requests for three nodes.
  for (const pause of [0, 0, 20_000]) {
    passTime(pause);
    new Image().skin = 'missing2.png';
    await arrive();
  }
  expect(asked).toHaveLength(2);
});

test('a picture that was missing shows everywhere once somebody gets it', async () => {
  const first = Object.assign(new Image(), { skin: 'missing70.png' });
  await arrive();
  loader.fetch = async () => new Response('70');
  passTime(20_000);
  new Image().skin = 'missing70.png';
  await arrive();
  // The first node was not touched again; it hears of the arrival because it still follows the
  // same picture.
  expect(first.pixi.children[0]?.visible).toBe(true);
});

test('a picture that was lost on its way comes by itself, unless nobody shows it any more', async () => {
  const answer = loader.fetch;
  // A rejected fetch means the connection failed, which is treated differently from a 404: the
  // picture is not marked as missing.
  loader.fetch = () => Promise.reject(new TypeError('Failed to fetch'));
  const [shown, closed] = ['81.png', '82.png'].map((skin) => Object.assign(new Image(), { skin }));
  await arrive();
  closed!.destroy();
  loader.fetch = answer;
  loader.askNow();
  await arrive();
  // The failing function records nothing, so the list holds just the repeated requests. 82.png is
  // not among them, since its node was destroyed.
  expect([shown!.width, asked]).toEqual([81, ['res/81.png']]);
  expect(Object.assign(new Image(), { skin: '82.png' }).isPending, 'whoever wants it next gets it').toBe(true);
});

test('the file of a skeleton is let go with its picture', async () => {
  const large = new SheetHold('3000000', '.sk', new Image(), () => {});
  await arrive();
  expect(loader.isLoaded('3000000.sk')).toBe(true);
  large.release();
  // The released picture counts 3000000 by 10 pixels. It goes when another one arrives, and its
  // .sk file must not stay behind.
  new Image().skin = '40.png';
  await arrive();
  expect(loader.isLoaded('3000000.sk')).toBe(false);
});

// Half the pixels do for 100.png at a width of 50, but not at 51. A width of 0 says nothing about
// the size needed, so the full texture stays.
test.each([
  ['100.png', 50, 50],
  ['100.png', 51, 100],
  ['100.png', 0, 100],
  ['300.png', 50, 300],
])('%s, shown %d wide, is drawn from a texture with %d pixels', async (skin, width, pixels) => {
  // There is no browser canvas here; `getImageData` hands back the canvas itself, as an object
  // with a width and a height.
  const canvas = { width: 0, height: 0, getContext: () => ({ drawImage: () => {}, getImageData: () => canvas }) };
  vi.stubGlobal('document', { createElement: () => canvas });
  const picture = followPicture(skin, new Image(), () => {});
  await arrive();
  const texture = textureFor(picture, width)!;
  expect(texture.source.pixelWidth).toBe(pixels);
  expect(texture.width, 'it takes the same room').toBe(picture.texture!.width);
  vi.unstubAllGlobals();
});

test('pictures that nobody has shown for longest give their pixels back', async () => {
  const closed: string[] = [];
  decode.picture = async (response) => {
    const name = await response.text();
    const resource = { width: 1000, height: 10_000, close: () => closed.push(name) };
    return new Texture({ source: new TextureSource({ resource }) });
  };
  for (const name of ['901', '902', '903', '904']) {
    const image = Object.assign(new Image(), { skin: `${name}.png` });
    await arrive();
    image.destroy();
  }
  new Image().skin = '905.png';
  await arrive();
  // Each picture has 10 million pixels. The two unused for longest are closed, while 903, 904 and
  // the one on show stay.
  expect(closed).toEqual(['901', '902']);
});
