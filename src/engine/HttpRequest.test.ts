/*
 * Runs HttpRequest against a real server on this machine, whose path decides the outcome: an echo
 * of the method, a 502, half an answer or silence. Most tests share one request object, so
 * `answer` swaps its listeners for each wait and turns both events into one string to compare. The
 * timeout cases build their own object with a short limit.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { HttpRequest } from './HttpRequest.ts';

const server = createServer((request, response) => {
  if (request.url === '/never') return;
  // The body is begun but not ended, so `fetch` resolves and reading the text hangs; the time
  // limit has to cover that too.
  if (request.url === '/half') response.write('half');
  else response.writeHead(request.url === '/broken' ? 502 : 200).end(`${request.method} 好`);
});
let site = '';
beforeAll(async () => {
  // Port 0 lets the system pick a free port.
  await new Promise<void>((done) => server.listen(0, done));
  site = `http://localhost:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});

const request = new HttpRequest();
const answer = (): Promise<string> =>
  new Promise((resolve) => {
    request.offAll();
    request.on('complete', resolve).on('error', (text) => resolve(`error: ${text}`));
  });

test.each([
  ['/list', 'GET', 'GET 好'],
  ['/list', 'POST', 'POST 好'],
  ['/broken', 'GET', 'error: 服务器错误：502'],
] as const)('%s by %s', async (path, method, expected) => {
  // Listening after `send` is early enough, since an event needs at least one asynchronous turn.
  request.send(site + path, { method });
  expect(await answer()).toBe(expected);
});

test.each(['/never', '/half'])('%s takes too long', async (path) => {
  const impatient = Object.assign(new HttpRequest(), { timeout: 200 });
  const error = new Promise((resolve) => impatient.on('error', resolve));
  impatient.send(site + path);
  expect(await error).toBe('网络请求超时');
});

test('nobody there', async () => {
  request.send('http://localhost:1');
  expect(await answer()).toBe('error: 网络连接失败');
});

test('a request that another one replaces is not heard of again', async () => {
  request.send(`${site}/never`);
  request.send(`${site}/list`);
  expect(await answer()).toBe('GET 好');
  const later = await Promise.race([answer(), new Promise((resolve) => setTimeout(resolve, 300, 'silence'))]);
  expect(later).toBe('silence');
});
