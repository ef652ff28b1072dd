import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { unzipSync } from 'fflate';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { SelfProto } from '../../src/schema/SelfProto.ts';
import { askHttp } from '../../test/support/bareClient.ts';
import { type Standin, startStandin } from '../main.ts';

let standin: Standin;
beforeAll(async () => {
  standin = await startStandin({ tests: true });
});
afterAll(() => standin.stop());
const get = (path: string, init?: RequestInit) => fetch(`http://${standin.address}${path}`, init);

test('a picture tells its resolution and travels only once', async () => {
  const picture = await get('/res/PublicImage/img_redDot.png');
  expect(picture.headers.get('content-type')).toBe('image/png');
  expect(Number(picture.headers.get('content-dpr'))).toBeGreaterThan(0);
  const etag = picture.headers.get('etag')!;
  expect((await get('/res/PublicImage/img_redDot.png', { headers: { 'if-none-match': etag } })).status).toBe(304);
});

// The slashes are written as %2f because `fetch` resolves a plain "../" itself, and the server
// would never see it. The empty path asks for the folder `/res/`.
test.each(['..%2fpackage.json', '%2e%2e%2fpackage.json', '..%2fresources%2f..%2fpackage.json', '%00', ''])(
  'the path "%s" leads nowhere',
  async (path) => expect((await get(`/res/${path}`)).status).toBe(404),
);

test('the archive holds the design tables under the entry that the client reads', async () => {
  const archive = await (await get('/res/Config/Config.zipp')).arrayBuffer();
  const { tipsConfig } = SelfProto.decode(unzipSync(new Uint8Array(archive)).protoConfig!, 'allConfig');
  expect(tipsConfig.find(({ id }) => id === 206)?.text).toMatch(/名字/);
});

test('an HTTP answer fails once, in the way that a test asks for', async () => {
  const list = '/login/notice/list';
  const trouble = (what: object) => askHttp(standin, '/test/trouble', { trouble: JSON.stringify(what) });
  // A trouble fits by the end of the path and is gone once it has struck, so each one is planned
  // just before the request that it is meant for. This one goes through the path that exists only
  // with `tests: true`.
  await trouble({ http: 'notice/list', answer: 'fail' });
  expect((await get(list)).status).toBe(500);
  standin.misbehave({ http: 'notice/list', answer: 'drop' });
  // The connection may end before or after the headers have come; reading the body in the same
  // chain catches both.
  await expect(get(list).then((reply) => reply.text())).rejects.toThrow();
  standin.misbehave({ http: 'notice/list', answer: { errcode: -100 } });
  expect(await askHttp(standin, list)).toEqual({ errcode: -100 });
  expect(await askHttp(standin, list)).toHaveProperty('notices.0.notice_name');
});

test('the log keeps the last lines, whole ones and cut ones', async () => {
  await get('/tavex_log/log/clientLog', { method: 'POST', body: new URLSearchParams({ msg: '长'.repeat(20_000) }) });
  // "&" and "#" have a meaning of their own in forms and addresses, so they show that the message
  // is encoded and decoded whole.
  for (let line = 0; line < 3; line++) await askHttp(standin, '/tavex_log/log/clientLog', { msg: `a&b#${line}` });
  expect(standin.log.at(-1)).toBe('client: a&b#2');
  // Three short lines came after the long one, which makes it the fourth from the end. Of its
  // 20,000 characters 10,000 are kept, and the prefix isn't counted among them.
  expect(standin.log.at(-4)).toHaveLength('client: '.length + 10_000);
});

test('the built client is served with the shell in front of it', async () => {
  const client = await mkdtemp(join(tmpdir(), 'client-'));
  await mkdir(join(client, 'assets'));
  await writeFile(join(client, 'index.html'), '<head><script src="/assets/game.js"></script></head>');
  await writeFile(join(client, 'assets/game.js'), 'game');
  const { address, stop } = await startStandin({ client });
  const page = await fetch(`http://${address}/`);
  // The shell's tag comes directly after `<head>`, so that it runs before the game's script.
  expect(await page.text()).toBe(
    '<head><script src="/shell.js"></script><script src="/assets/game.js"></script></head>',
  );
  const script = await fetch(`http://${address}/assets/game.js`);
  expect(script.headers.get('cache-control')).toContain('immutable');
  await stop();
  await rm(client, { recursive: true });
});

test('the page gets a script that plays the phone, also for a page that comes from elsewhere', async () => {
  const script = await (await get('/shell.js')).text();
  const document = { currentScript: { src: 'http://channel:1/shell.js' } };
  const page = {
    // Gives the token only for the address on the script's own host; any other address yields an
    // empty one.
    fetch: async (address: string) => ({
      json: async () => ({ token: address === 'http://channel:1/channel/sign-in' ? 'a#1#b' : '' }),
    }),
    console: { debug: () => {} },
    channelShell: {} as never,
  };
  new Function('window', 'fetch', 'console', 'document', script)(page, page.fetch, page.console, document);
  const shell: { game?: object; bridge: { call(name: string, text: string): void } } = page.channelShell;
  // The promise's function runs at once, so `login` is in place before the bridge is called below.
  const token = new Promise((login) => {
    shell.game = { login };
  });
  shell.bridge.call('login', '111');
  expect(await token).toBe('a#1#b');
});
