/** Who answers which path. */
import { readFile } from 'node:fs/promises';
import { shellTag } from '../paths.ts';
import { Refusal, services } from './areas.ts';
import { fileReply } from './files.ts';
import { resourceReply } from './resources.ts';
import { settingsFor } from './settings.ts';
import { json, type Query, type Reply, text } from './web.ts';
import type { World } from './world.ts';

/** Answers with a record. That of a refusal has its text and a code other than 0. */
function serve(ask: () => object): Reply {
  try {
    return json(ask());
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return json({ errcode: error.code, msg: error.message });
  }
}

async function shellScript(): Promise<Reply> {
  const { transform } = await import('esbuild');
  const source = await readFile(new URL('../shell.ts', import.meta.url), 'utf8');
  const { code } = await transform(source, { loader: 'ts', format: 'iife' });
  return { type: 'text/javascript; charset=utf-8', body: code };
}

/** A file of the built client. Those with a hash in their name never change. */
async function clientReply(folder: string, path: string): Promise<Reply | undefined> {
  const reply = await fileReply(folder, path.endsWith('/') ? `${path}index.html` : path);
  if (reply?.type.startsWith('text/html')) reply.body = reply.body.toString().replace('<head>', `<head>${shellTag}`);
  else if (reply && path.startsWith('/assets/')) reply.headers = { 'cache-control': 'max-age=31536000, immutable' };
  return reply;
}

/** For tests whose page can't call `misbehave` itself. */
function testReply(path: string, { trouble = '""' }: Query['fields'], world: World): Reply | undefined {
  if (path === '/test/log') return json(world.log);
  if (path !== '/test/trouble') return undefined;
  world.misbehave(JSON.parse(trouble));
  return json({});
}

export interface Site {
  /** The project's folder with the built client, if it is served too. */
  client: string | undefined;
  tests: boolean;
}

export async function answerTo({ path, fields, host }: Query, world: World, { client, tests }: Site): Promise<Reply> {
  const service = services.get(path);
  if (service) return serve(() => service(fields, world, host));
  if (path === '/settings.json') return json(settingsFor(host, world.isQuiet));
  if (path === '/shell.js') return shellScript();
  const reply =
    (path === '/channel/browsers.html' && (await fileReply('standin', 'browsers.html'))) ||
    (path.startsWith('/res/') && (await resourceReply(path.slice(5), world.hasGuide))) ||
    (tests && testReply(path, fields, world)) ||
    (client && (await clientReply(client, path)));
  return reply || text(404, `There is no ${path}`);
}
