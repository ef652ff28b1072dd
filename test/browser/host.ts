/** The built game on a host as docs/nginx.conf describes it; everything else is on another one. */
import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { standinPaths } from '../../standin/paths.ts';

const CONFIGURATION = 'docs/nginx.conf';

/** The paths of the stand-in that the page's own host has, too. */
const OWN = ['/settings.json', '/shell.js', '/channel/', '/res/HtmlRes/logoImg_BTMEROL.jpg'];

interface Rules {
  /** The value of "Content-Security-Policy". */
  policy: string;
  /** The value of "Cache-Control" for a path. */
  keep(path: string): string;
}

async function readRules(elsewhere: string): Promise<Rules> {
  const text = await readFile(CONFIGURATION, 'utf8');
  const policy = [...text.matchAll(/^\s*set \$policy "(?:\$policy)?(.*)";$/gm)].map(([, part]) => part).join('');
  const kept = [...text.matchAll(/^\s*(default|~\*?)(\S*)\s+"(.*)";/gm)].map(([, kind, pattern, value]) => ({
    pattern: kind === 'default' ? undefined : new RegExp(pattern!, kind === '~*' ? 'i' : ''),
    value: value!,
  }));
  const otherwise = kept.find(({ pattern }) => !pattern);
  if (!policy || !otherwise) throw new Error(`${CONFIGURATION} no longer says what the tours read there`);
  return {
    policy: policy.replace(/(http|ws)s:\/\/\S+\.example\.com/g, `$1://${elsewhere}`),
    keep: (path) => (kept.find(({ pattern }) => pattern?.test(path)) ?? otherwise).value,
  };
}

export interface Host {
  address: string;
  stop(): void;
}

/** Opens a host beside a stand-in, whose address is given. The stand-in has the built client, too. */
export async function openHost(standin: string): Promise<Host> {
  const { policy, keep } = await readRules(standin);
  const server = createServer(async ({ url = '/' }, response) => {
    const path = url.split('?')[0]!;
    const isElsewhere = standinPaths.some((it) => path.startsWith(it)) && !OWN.some((it) => path.startsWith(it));
    const reply = isElsewhere ? new Response(null, { status: 404 }) : await fetch(`http://${standin}${url}`);
    let body = Buffer.from(await reply.arrayBuffer());
    if (path === '/settings.json') body = Buffer.from(body.toString().replace('"/res/"', `"http://${standin}/res/"`));
    const type = reply.headers.get('content-type') ?? 'text/plain';
    const headers = { 'content-type': type, 'cache-control': keep(path), 'content-security-policy': policy };
    response.writeHead(reply.status, headers).end(body);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    address: `127.0.0.1:${(server.address() as AddressInfo).port}`,
    stop() {
      server.close();
      server.closeAllConnections();
    },
  };
}
