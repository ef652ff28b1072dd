import { afterAll, vi } from 'vitest';
import './support/navigator.ts';

// Vitest keeps every mock until its worker ends, and with its calls the games that these were made in.
afterAll(() => void vi.resetAllMocks());
