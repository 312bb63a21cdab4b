/*
 * Receives a file as the raw body of a request, stores it for the caller's household and answers
 * with the stored name as plain text. The file's name comes from the Content-Disposition header
 * and its target from the query.
 */
import type { FastifyInstance } from 'fastify';

import { callerOf, queryOf, sendText } from '../api';
import { invalid } from '../refusal';
import { storeFile } from '../world/files';
import type { World } from '../world/world';

const largestFile = 256 * 1024 * 1024;

export const uploadRoutes = (api: FastifyInstance, world: World) => {
  // A JSON file is a file here.
  api.removeAllContentTypeParsers();
  // Parsers belong to the Fastify instance, so other routes registered on this same instance would
  // also get their bodies as buffers.
  api.addContentTypeParser('*', { parseAs: 'buffer' }, (_, bytes, done) => done(null, bytes));

  api.post('/corvane/file_upload', { bodyLimit: largestFile }, async (request, reply) => {
    const { household } = callerOf(request);
    const name = /filename=(.*)$/.exec(request.headers['content-disposition'] ?? '')?.[1];
    if (!name) throw invalid('The file has no name.');
    // A request without a body is stored as a file of zero bytes.
    const storedName = storeFile(world, household, queryOf(request).upload_to ?? '', {
      name,
      type: request.headers['content-type'] ?? 'application/octet-stream',
      bytes: Buffer.isBuffer(request.body) ? request.body : Buffer.alloc(0),
    });
    return sendText(reply, storedName);
  });
};
