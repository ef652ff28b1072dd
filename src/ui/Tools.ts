import * as edition from '../core/edition.ts';
import * as geometry from '../core/geometry.ts';
import * as numberFormats from '../core/numberFormats.ts';
import * as parse from '../core/parse.ts';
import * as timeFormats from '../core/timeFormats.ts';
import { extractText, getStrLength } from '../core/words.ts';
import * as colouredText from './tools/colouredText.ts';
import * as guide from './tools/guide.ts';
import * as motion from './tools/motion.ts';
import * as nodes from './tools/nodes.ts';
import * as typedText from './tools/typedText.ts';

/** The helpers that features use most, under one name. */
export const Tools = {
  ...parse,
  ...numberFormats,
  ...timeFormats,
  ...edition,
  ...geometry,
  extractText,
  getStrLength,
  ...typedText,
  ...colouredText,
  ...motion,
  ...nodes,
  ...guide,
};
