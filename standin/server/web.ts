/** HTTP requests and answers as plain records. */
import { createHash } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { gzipSync } from 'node:zlib';

export interface Query {
  /** Decoded, with the leading slash. */
  path: string;
  /** Of the address and of a posted form. */
  fields: Readonly<Record<string, string>>;
  /** Host and port under which the browser reached the stand-in. */
  host: string;
}

export interface Reply {
  status?: number;
  type: string;
  headers?: Record<string, string>;
  body: string | Uint8Array;
  /** The connection ends in the middle of the body. */
  broken?: boolean;
}

export const json = (record: object): Reply => ({ type: 'application/json', body: JSON.stringify(record) });
export const text = (status: number, body: string): Reply => ({ status, type: 'text/plain', body });

const MAX_FORM = 1 << 20;

async function readForm(request: IncomingMessage): Promise<URLSearchParams> {
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of request) {
    length += chunk.length;
    if (length > MAX_FORM) throw new Error('The form is too long');
    chunks.push(chunk);
  }
  return new URLSearchParams(Buffer.concat(chunks).toString());
}

export async function readQuery(request: IncomingMessage): Promise<Query> {
  const { pathname, searchParams } = new URL(`http://any${request.url}`);
  const form = request.method === 'POST' ? await readForm(request) : [];
  return {
    path: decodeURIComponent(pathname),
    fields: Object.fromEntries([...searchParams, ...form]),
    host: request.headers.host ?? 'localhost',
  };
}

/** Texts travel packed, as from every server that players meet. Small ones aren't worth it. */
function packed(body: Buffer, type: string, request: IncomingMessage): Buffer | undefined {
  const isText = /^text|javascript|json/.test(type) && body.length > 1000;
  return isText && request.headers['accept-encoding']?.includes('gzip') ? gzipSync(body) : undefined;
}

/** The browser asks every time, and gets the body only when it has changed. */
export function writeReply(request: IncomingMessage, response: ServerResponse, reply: Reply): void {
  const { status = 200, type, headers, broken } = reply;
  const whole = Buffer.from(reply.body);
  const pack = packed(whole, type, request);
  const body = pack ?? whole;
  const etag = `"${createHash('sha1').update(body).digest('base64url')}"`;
  const known = status === 200 && request.headers['if-none-match'] === etag;
  const encoding = pack && { 'content-encoding': 'gzip' };
  // The client may come from another server.
  const open = { 'access-control-allow-origin': '*', 'access-control-expose-headers': 'Content-DPR' };
  const all = { 'content-type': type, 'cache-control': 'no-cache', etag, ...open, ...encoding, ...headers };
  if (known) response.writeHead(304, all).end();
  else if (broken)
    response.writeHead(status, { ...all, 'content-length': body.length + 1 }).write(body, () => response.destroy());
  else response.writeHead(status, { ...all, 'content-length': body.length }).end(body);
}
