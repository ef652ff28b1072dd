import { writeReply } from '../../tools/schema/server';
import { type Body, compareDecoding, type Line, sample, staticCode } from './decoding';

/** Reading what a server pushes after the login of a player with 300 heroes and 2,000 pieces of equipment. */
export async function messages(): Promise<Line[]> {
  const bodies: Body[] = [
    { name: 'S1000258', bytes: writeReply(1000258, { hero: sample.list('HeroInfo', 300) }) },
    { name: 'S1000207', bytes: writeReply(1000207, { equip: sample.list('EquipInfo', 2000) }) },
  ];
  return [compareDecoding('messages', await staticCode(['replies/hero.proto', 'replies/equip.proto']), bodies)];
}
