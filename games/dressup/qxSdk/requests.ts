import { md5 } from 'js-md5';
import { conf } from '../../../sdkConfig/publisher.ts';
import { post, type Reply } from '../publisher/config/post.ts';

/** What a request says, by the names of its fields. */
export type Fields = Readonly<Record<string, unknown>>;

/** Sends fields to one of the publisher's servers. It never fails. */
export const request = (url: string, fields: Fields): Promise<Reply> => post(url, JSON.stringify(fields));

/** The signature by which the publisher's servers know a request of ours. */
export function buildSign(fields: Fields): string {
  const names = Object.keys(fields).sort();
  return md5(names.map((name) => `${name}:${fields[name]}`).join('') + conf.secret);
}

/** The fields with their signature. */
export const signed = (fields: Fields): Fields => ({ ...fields, sign: buildSign(fields) });
