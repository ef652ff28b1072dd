/*
 * Runs `Socket` against a real echo server on this machine. `heardSocket` notes events and bytes
 * in one list, so that a test can compare their order, and `waitFor` gives the network time to
 * answer.
 */
import type { AddressInfo } from 'node:net';
import { afterAll, expect, test, vi } from 'vitest';
import { WebSocket as NodeSocket, WebSocketServer } from 'ws';
import { Socket } from './Socket.ts';

/** Sends back what it gets, and hangs up on a zero. */
const server = new WebSocketServer({ port: 0 }).on('connection', (line) =>
  line.on('message', (data: Buffer) => (data[0] === 0 ? line.close() : line.send(data))),
);
/**
 * Port 0 lets the system choose a free port, so the address is known only now.
 */
const address = `ws://localhost:${(server.address() as AddressInfo).port}`;
afterAll(() => void server.close());

function heardSocket(): { socket: Socket; heard: string[] } {
  const socket = new Socket();
  socket.dial = (to) => new NodeSocket(to) as unknown as WebSocket;
  const heard: string[] = [];
  for (const type of ['open', 'error', 'close'] as const) socket.on(type, () => heard.push(type));
  socket.on('message', (bytes) => heard.push([...bytes].join()));
  return { socket, heard };
}

test('bytes go there and back until the other side closes', async () => {
  const { socket, heard } = heardSocket();
  // Nothing is connected yet, so this byte is dropped and no 9 comes back.
  socket.send(Uint8Array.of(9));
  socket.connect(address);
  await vi.waitFor(() => expect(socket.connected).toBe(true));
  socket.send(Uint8Array.of(1, 2, 255));
  socket.send(Uint8Array.of(0));
  await vi.waitFor(() => expect(heard).toEqual(['open', '1,2,255', 'close']));
  expect(socket.connected).toBe(false);
});

test('nothing is heard of a connection that the game has closed or replaced', async () => {
  const { socket, heard } = heardSocket();
  socket.connect(address);
  // This closes the first connection and raises the call count, so only the second one's `open` is
  // passed on.
  socket.connect(address);
  await vi.waitFor(() => expect(heard).toEqual(['open']));
  socket.send(Uint8Array.of(1));
  socket.close();
  await vi.waitFor(() => expect(server.clients.size).toBe(0));
  expect(heard).toEqual(['open']);
});

test.each(['ws://localhost:1', 'no address'])('%s fails with an event, never with an exception', async (wrong) => {
  const { socket, heard } = heardSocket();
  socket.connect(wrong);
  // Even when `dial` throws, the events wait for a microtask, so `connect` returns before anything
  // is heard.
  expect(heard).toEqual([]);
  await vi.waitFor(() => expect(heard).toEqual(['error', 'close']));
});
