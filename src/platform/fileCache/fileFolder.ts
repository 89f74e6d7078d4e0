import { Directory, Paths } from 'expo-file-system'

/** Holds all files that the app keeps on a phone. The system may empty it at any time. */
export const fileFolder = new Directory(Paths.cache, 'files')
