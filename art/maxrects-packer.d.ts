/**
 * Gives the packer's built module file, imported by its full path, the same types as the package.
 */
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export * from 'maxrects-packer';
}
