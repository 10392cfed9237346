import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

const digest = (password: string, salt: Buffer) => scryptSync(password, salt, 32);

/** Salt and hash, from which the password can't be read. */
export function sealPassword(password: string): string {
  const salt = randomBytes(16);
  return `${salt.toString('hex')}:${digest(password, salt).toString('hex')}`;
}

export function isPassword(password: string, sealed: string): boolean {
  const [salt, hash] = sealed.split(':').map((part) => Buffer.from(part, 'hex'));
  return timingSafeEqual(digest(password, salt), hash);
}
