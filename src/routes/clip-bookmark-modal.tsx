export { ClipBookmarkModalRoute as default } from '@/shell/modals/ClipBookmarkModalRoute'
