import { areClipsAtHost } from './addresses'
import { HostFrame } from './HostFrame'
import { StoredClip } from './StoredClip'

/** Fills its parent with a clip: a film of our own, or one of the outside video host. Touches go through it. */
export const HostedClip = areClipsAtHost ? HostFrame : StoredClip
