/** Sounds on request: each is composed once, in a thread. */
import { inThread } from './workers.ts';

export interface Sound {
  type: string;
  body: Buffer;
}

const made = new Map<string, Promise<Buffer>>();

function composed(path: string): Promise<Buffer> {
  const known = made.get(path);
  if (known) return known;
  const body = inThread({ sound: path });
  made.set(path, body);
  body.catch(() => made.delete(path));
  return body;
}

/** Music that runs in a loop or a short effect, for any path. */
export async function makeSound(path: string): Promise<Sound> {
  return { type: 'audio/wav', body: await composed(path) };
}
