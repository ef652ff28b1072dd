import { createServer, type Server } from 'node:http';
import { build } from 'vite';
import { drawPicture, type Kind } from '../../standin/art/index.ts';
import { resourceReply } from '../../standin/server/resources.ts';
import type { Reply } from '../../standin/server/web.ts';

/** The page that draws, as files by path. */
async function buildPage(): Promise<Map<string, Reply>> {
  const options = { configFile: false, root: 'tools/look', logLevel: 'warn' } as const;
  // `write: false` keeps the result in memory. Vite's `build` can also return a list or a watcher,
  // which the next line rules out.
  const built = await build({ ...options, build: { write: false, minify: false, target: 'es2022' } });
  if (!('output' in built)) throw new Error('The page was not built');
  const type = (file: string) => (file.endsWith('.js') ? 'text/javascript' : 'text/html');
  return new Map(
    built.output.map((it) => [
      `/${it.fileName}`,
      { type: type(it.fileName), body: 'code' in it ? it.code : it.source },
    ]),
  );
}

/** For "look/openPanelTab/任务.png" it is a picture of the kind `openPanelTab` with the word 任务. */
async function picture(path: string): Promise<Reply | undefined> {
  // Without a match the empty list leaves `kind` undefined, and the path goes on as an ordinary
  // resource.
  const [, kind, word = ''] = /^\/res\/look\/(\w+)\/(.*)\.png$/.exec(path) ?? [];
  if (!kind) return resourceReply(path.replace('/res/', ''));
  const { type, body, scale } = await drawPicture(path, { kind: kind as Kind, word });
  return { type, body, headers: { 'content-dpr': String(scale) } };
}

/** Serves the page, and the game's pictures drawn on request. */
export async function startServer(): Promise<Server> {
  const files = await buildPage();
  const server = createServer(async (request, response) => {
    // Browsers send Chinese words percent-encoded; undecoded, they would be drawn as codes.
    const path = decodeURIComponent(request.url ?? '');
    const reply = files.get(path) ?? (await picture(path));
    response.writeHead(reply ? 200 : 404, { 'content-type': reply?.type ?? 'text/plain', ...reply?.headers });
    response.end(reply?.body);
  });
  // Port 0 lets the system choose a free one, so the caller must read it from `server.address()`.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return server;
}
