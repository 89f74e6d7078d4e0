import auth from './en/auth.json'
import common from './en/common.json'
import conversation from './en/conversation.json'
import course from './en/course.json'
import feedback from './en/feedback.json'
import lessons from './en/lessons.json'
import profile from './en/profile.json'
import review from './en/review.json'
import settings from './en/settings.json'
import video from './en/video.json'

/** One table for each namespace; other languages have a file like this one. */
export default { common, auth, settings, profile, course, lessons, conversation, video, feedback, review }
