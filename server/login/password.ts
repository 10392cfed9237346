import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';

const LENGTH = 32;

const digest = (password: string, salt: Buffer) =>
  new Promise<Buffer>((resolve, reject) => {
    scrypt(password, salt, LENGTH, (error, hash) => (error ? reject(error) : resolve(hash)));
  });

/** Salt and hash, from which the password can't be read. */
export async function sealPassword(password: string): Promise<string> {
  const salt = randomBytes(16);
  return `${salt.toString('hex')}:${(await digest(password, salt)).toString('hex')}`;
}

export async function isPassword(password: string, sealed: string): Promise<boolean> {
  const [salt, hash] = sealed.split(':').map((part) => Buffer.from(part, 'hex'));
  return timingSafeEqual(await digest(password, salt), hash);
}
