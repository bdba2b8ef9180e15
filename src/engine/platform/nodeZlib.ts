export { deflateSync as zlibSync, inflateSync as unzlibSync } from 'node:zlib';
